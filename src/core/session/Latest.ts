import { LoginModel } from './LoginModel';

/**
 * Finds answers that come too late: after a newer load of the same kind has begun, or after the employer has signed
 * out.
 */
export class Latest {
  private current: symbol | undefined = undefined;

  /** Begins a load, which makes earlier ones outdated. Returns a function that tells whether this one still counts. */
  begin(): () => boolean {
    const own = (this.current = Symbol());
    const { userId } = LoginModel.data;
    return () => own === this.current && userId === LoginModel.data.userId;
  }

  /** Makes the current load outdated, too. */
  drop(): void {
    this.current = undefined;
  }
}
