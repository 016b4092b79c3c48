import { LoginModel } from './LoginModel';

/** The loads of one kind, of which only the newest counts, and none for an employer who has signed out. */
export class Latest {
  private current: symbol | undefined = undefined;

  /** Begins a load, which outdates the one before. The result tells whether it is still wanted. */
  begin(): () => boolean {
    const own = (this.current = Symbol());
    const { userId } = LoginModel.data;
    return () => own === this.current && userId === LoginModel.data.userId;
  }

  /** What is on its way isn't wanted any more. */
  drop(): void {
    this.current = undefined;
  }
}
