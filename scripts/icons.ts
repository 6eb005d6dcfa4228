// Makes the app's icons and the picture of its launch screen from the drawing of the splash screen.
// Call it with `npx tsx scripts/icons.ts`.
import { join } from 'node:path';
import { expo } from '../app.json';
import { launchBrowser } from '../e2e/harness';
import { SPLASH_SHAPE } from '../src/auth/start/splashShape';

interface Picture {
  pixels: number;
  /** The side of the square in the drawing's own units: the larger, the smaller the drawing. */
  side: number;
  /** Transparent without one. */
  ground?: string;
  radius?: string;
}

const ground = expo.android.adaptiveIcon.backgroundColor;

const PICTURES: Record<string, Picture> = {
  icon: { pixels: 1024, side: 160, ground },
  // Launchers show the middle two thirds, cut to a shape of their own.
  'adaptive-icon': { pixels: 1024, side: 240 },
  // The side is `imageWidth` of app.json, so the drawing is as large as on the splash screen.
  launch: { pixels: 1024, side: 128 },
  favicon: { pixels: 192, side: 132, ground, radius: '22%' },
  'notification-icon': { pixels: 96, side: 108 },
};

const draw = ({ pixels, side, ground = 'none', radius = '0' }: Picture) => {
  const { width, height, viewBox, path, strokeWidth } = SPLASH_SHAPE;
  return `<body style="margin: 0">
    <svg width="${pixels}" height="${pixels}" viewBox="0 0 ${side} ${side}" style="display: block">
      <rect width="100%" height="100%" rx="${radius}" fill="${ground}" />
      <svg x="${(side - width) / 2}" y="${(side - height) / 2}"
        width="${width}" height="${height}" viewBox="${viewBox}">
        <path d="${path}" fill="none" stroke="white" stroke-width="${strokeWidth}"
          stroke-linecap="round" stroke-linejoin="round" />
      </svg>
    </svg>
  </body>`;
};

const main = async () => {
  const browser = await launchBrowser();
  try {
    const page = await browser.newPage();
    for (const [name, picture] of Object.entries(PICTURES)) {
      await page.setViewportSize({ width: picture.pixels, height: picture.pixels });
      await page.setContent(draw(picture));
      await page.screenshot({ path: join('assets', 'icons', `${name}.png`), omitBackground: true });
    }
  } finally {
    await browser.close();
  }
};

void main();
