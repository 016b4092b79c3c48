/*
 * Fills in the company profile section by section, then reloads the page to see that names and
 * pictures were really stored. Uploads go through the browser's file chooser, and the address is
 * corrected by moving a pin in an embedded map. Besides the page, the flow watches the
 * marketplace's profile and its log of requests. That shows the moved position, the upload's
 * headers and how often the side menu loads its data.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { flow } from './harness/flow';
import { signIn, startHiring } from './harness/signIn';
import { until } from './harness/until';
import { swipe } from './harness/swipe';

/**
 * The same image serves as logo and as photos; just the file names differ.
 */
const picture = readFileSync('src/Assets/Images/ic_launcher.png');

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function choosePictures(page: Page, button: string, ...names: string[]): Promise<void> {
  // Has to wait before the press, since the chooser may open at once.
  const chooser = page.waitForEvent('filechooser');
  await press(page, button);
  await (await chooser).setFiles(names.map((name) => ({ name, mimeType: 'image/png', buffer: picture })));
}

async function openProfile(page: Page): Promise<void> {
  await press(page, 'Menu');
  await press(page, 'Company profile');
  await page.getByRole('heading', { name: 'Basic Details' }).waitFor();
}

/** Waits until an image is shown and loaded. */
const waitForImage = (page: Page, name: string) =>
  page.waitForFunction((label) => {
    const images = [...document.querySelectorAll<HTMLImageElement>(`[aria-label="${label}"] img`)];
    // A browser also sets complete for an image that failed to load. Its width is then 0, so both
    // conditions are needed.
    return images.some(({ complete, naturalWidth }) => complete && naturalWidth > 0);
  }, name);

flow('An employer fills in the company profile, which is still there after a reload', async ({ page, marketplace }) => {
  await startHiring(page);
  await signIn(page);
  await press(page, 'Dismiss');
  await openProfile(page);
  // Keeps a reference to the marketplace's own profile. The later checks of the latitude rely on
  // it being changed in place.
  const { profile } = marketplace.state.employers[0]!;

  await press(page, 'Edit: Company Details');
  await page.getByPlaceholder('Add Comany Name').fill('Blue River Kitchen');
  await press(page, 'Save: Company Details');
  await page.getByRole('heading', { name: 'Blue River Kitchen' }).waitFor();
  await choosePictures(page, 'Upload a new logo', 'logo.png');
  await waitForImage(page, 'Logo');

  await press(page, 'Save: Basic Details');
  await page.getByText('Please enter a valid GST number').waitFor();
  await page.getByLabel('GST Number').fill('27aapfu0939f1zv');
  await press(page, 'Save: Basic Details');
  // The Edit button comes back once the section is saved, so pressing it also proves that the
  // number in small letters was accepted.
  await press(page, 'Edit: Basic Details');

  await page.getByLabel('Enter Your Office Address').fill('saki naka');
  await page.getByRole('button', { name: /^Saki Naka Business Centre/ }).click();
  await page.getByText('Saki Vihar Road, Andheri East, Mumbai, Maharashtra 400072, India').waitFor();
  const map = page.getByTitle('Map with the interview address');
  const pin = map.contentFrame().getByTitle('Drag me');
  await pin.scrollIntoViewIfNeeded();
  // Remembers the latitude of the address that was found, before the pin moves.
  const found = Number(profile?.location_latitude);
  // Measures the pin anew for each swipe, because it may have moved. The finger goes from 20
  // pixels below its upper edge to 40 above it, 60 pixels in all.
  const swipePinUp = async () => {
    const { x, y } = (await pin.boundingBox())!;
    await swipe(page, { x: x + 22, from: y + 20, to: y - 40 });
  };
  // After a tap, the swipe moves the pin. The second swipe below has no such tap before it and
  // must scroll the page instead.
  await pin.tap();
  await swipePinUp();
  // Up is north on the map, so the stored latitude has to grow.
  await until(() => Number(profile?.location_latitude) > found);
  // Waits until the pin has stopped moving. Before that, the browser may still keep the page from scrolling.
  await pin.tap({ trial: true });
  // When the page scrolls with the finger, the map's upper edge moves up and its y gets smaller.
  const before = (await map.boundingBox())!.y;
  await swipePinUp();
  assert.ok((await map.boundingBox())!.y < before, 'A finger on the pin doesn’t scroll the page');

  await choosePictures(page, 'Add photos', 'desk.png', 'door.png');
  await waitForImage(page, 'Photo 2');
  await page.getByText('(2/10)').waitFor();
  await page.getByLabel('Photo 2 is uploading').waitFor({ state: 'detached' });
  // The upload URL is only valid with this content type.
  const upload = marketplace.requests.findLast(({ method }) => method === 'PUT');
  assert.equal(upload?.headers['content-type'], 'application/json');
  await page.getByRole('checkbox', { name: 'Tea / Coffee' }).click();
  await press(page, 'Save: Perks & Benefits');
  await page.getByText('Paid Leaves, Lunch / Dinner, Tea / Coffee, Uniform').waitFor();

  // Counts how often the side menu's data was requested since the start of the flow.
  const reads = () => marketplace.requests.filter(({ path }) => path.endsWith('/profile/navbar/')).length;
  marketplace.failures.fail('*/profile/navbar/');
  await press(page, 'Back');
  // The first read came before the edits, and the second follows on leaving the profile and fails.
  // Waiting for it keeps recover() from coming too early.
  await until(() => reads() === 2);
  marketplace.failures.recover();
  await press(page, 'Menu');
  await page.getByRole('button', { name: 'Company profile' }).getByText('Blue River Kitchen').waitFor();
  assert.equal(
    reads(),
    3,
    'After several changes, the side menu has to load the profile once, and again after a failure.',
  );
  await page.reload();
  await page.getByRole('tab', { name: 'JOBS' }).waitFor();
  await openProfile(page);
  // After the reload nothing chosen in the page is left, so these pictures have to come from the
  // stored profile.
  for (const name of ['Logo', 'Photo 1', 'Photo 2']) await waitForImage(page, name);
  await page.getByRole('tab', { name: 'My Details' }).click();
  await page.getByText('Asha Rao').last().waitFor();
});
