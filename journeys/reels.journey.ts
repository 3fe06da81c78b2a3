import { journey } from './harness';

journey('A shopper swipes through looks, likes one and shops another', async ({ page, backend }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const title = (name: string) => page.getByRole('heading', { name }).waitFor();
  /** Waits until exactly this video plays and no spinner covers it. */
  const plays = (file: string) =>
    page.waitForFunction(`[...document.querySelectorAll('video')]
      .filter((video) => !video.paused && video.currentTime > 0)
      .filter((video) => !video.parentElement.querySelector('[role=progressbar]'))
      .map((video) => video.src.split('/').pop()).join() === '${file}'`);

  await page.goto(`${backend.url}/?link=${encodeURIComponent('https://www.quelto.example/quelto-it/9004')}`);
  await title('Rooftop, last over');
  await plays('it-rooftop.mp4');

  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 3000);
  await title('Off the 9:30 ferry');
  await plays('it-ferry.mp4');
  await button('Like this look').click();
  await page.getByText('1841').waitFor();

  await page.mouse.move(200, 600);
  await page.mouse.down();
  await page.mouse.move(200, 200, { steps: 5 });
  await page.mouse.up();
  await title('Monday, but sharper');
  await plays('it-monday.mp4');

  await button('Show all looks').click();
  await plays('');
  await button('Hill station, 9 PM').click();
  await plays('it-hills.mp4');
  await button(/₹/).first().click();
  await button('Add to bag').first().waitFor();
});
