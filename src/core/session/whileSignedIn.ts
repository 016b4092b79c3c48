import { LoginModel } from './LoginModel';

/** What a wait yields; nothing when the employer who began it has signed out meanwhile. */
export async function whileSignedIn<T>(wait: Promise<T>): Promise<T | undefined> {
  // Not the record itself: a link replaces it when it signs in the same employer once more.
  const { userId } = LoginModel.data;
  const outcome = await wait;
  return userId === LoginModel.data.userId ? outcome : undefined;
}
