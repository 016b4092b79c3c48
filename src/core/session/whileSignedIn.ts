import { LoginModel } from './LoginModel';

/** Waits for the result of `work`. Returns undefined if the employer has signed out meanwhile. */
export async function whileSignedIn<T>(work: Promise<T>): Promise<T | undefined> {
  // Compares the ids, not the records: a link that signs in the same employer again replaces the record.
  const { userId } = LoginModel.data;
  const result = await work;
  return userId === LoginModel.data.userId ? result : undefined;
}
