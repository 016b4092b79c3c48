import { LoginModel } from './LoginModel';

/** What a wait yields; nothing when the employer who began it has signed out meanwhile. */
export async function whileSignedIn<T>(wait: Promise<T>): Promise<T | undefined> {
  const employer = LoginModel.data;
  const outcome = await wait;
  return employer === LoginModel.data ? outcome : undefined;
}
