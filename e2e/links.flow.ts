/*
 * Sends links and a notification event through `phone` in one flow whose steps build on each
 * other, from a link that fails to a home that opens again. Each event is judged by what then
 * shows or vanishes on the page.
 */
import { flow } from './harness/flow';

const campaign = (hash: string) => `https://zentrovia.example/?activity=dashboard&hash=${hash}`;

flow('Links and tapped notifications open the app and sign in', async ({ page, marketplace: { phone, failures } }) => {
  const headline = page.getByText("India's #1");
  const home = page.getByRole('tab', { name: 'JOBS' });
  const splash = page.getByRole('img', { name: 'Quenvar' });

  await headline.waitFor();
  phone.send({ type: 'link', kind: 'attribution', url: campaign('no longer valid') });
  await page.getByText('Something went wrong').waitFor();
  await headline.waitFor();

  failures.fail('/api/employer/payments/employer-configuration', { status: 401 });
  phone.send({ type: 'link', kind: 'attribution', url: campaign('hash-4211') });
  await page.getByLabel('Mobile Number').waitFor();
  failures.recover();

  phone.send({ type: 'link', kind: 'attribution', url: campaign('hash-4211'), isDeferred: true });
  await page.reload();
  await home.waitFor();

  // Without this wait, a splash left over from the reload could pass for the one that the next
  // link brings up.
  await splash.waitFor({ state: 'hidden' });
  phone.send({ type: 'link', kind: 'scheme', url: 'zentrovia-recruiter://open' });
  await splash.waitFor();
  await splash.waitFor({ state: 'hidden' });
  await home.waitFor();

  phone.send({ type: 'event', name: 'OnNotificationOpened', payload: { activity_open: 'Tracking' } });
  // The home is already visible, so only its vanishing first gives the last wait a meaning.
  await home.waitFor({ state: 'hidden' });
  await home.waitFor();
});
