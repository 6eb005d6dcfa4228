import { readFileSync } from 'node:fs';
import type { FastifyInstance } from 'fastify';
import { ChartTheme, TimeFrame } from '../../src/core/model/appTypes';
import { hasWebSession, prolongSession, signedOutPage } from '../accounts/webSession';
import type { ServiceContext } from '../context';
import { notFound, refusal } from '../http';
import { HTML } from '../pages/html';
import { createSeries } from './series';

interface ChartQuery {
  Querystring: Partial<Record<'i' | 'frame' | 'theme' | 'financialPeriodType', string | string[]>>;
}

/** The app's "chart-table-background", "text-primary" and "primary-color". */
const COLORS = {
  light: { background: '#ffffff', text: '#21252c', primary: '#0080ff' },
  dark: { background: '#1f252e', text: '#e2e5e9', primary: '#1a8cff' },
};

const createChartPage = (theme: keyof typeof COLORS) => `<!DOCTYPE html>
<html lang="en" data-theme="${theme}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<title>Chart</title>
<style>
html, body { height: 100%; margin: 0; overflow: hidden; }
body {
  display: flex;
  flex-direction: column;
  background: ${COLORS[theme].background};
  color: ${COLORS[theme].text};
  font-family: system-ui, sans-serif;
  user-select: none;
}
#legend { display: flex; flex-wrap: wrap; gap: 2px 12px; padding: 0 8px; }
#legend:not(:empty) { padding-top: 4px; }
#legend.list { flex-direction: column; }
#legend span { display: inline-flex; align-items: center; gap: 4px; }
#legend i { width: 8px; height: 8px; border-radius: 4px; }
#chart { flex: 1; min-height: 0; }
#chart:empty::after {
  content: "";
  position: absolute;
  inset: 0;
  width: 16px;
  height: 16px;
  margin: auto;
  border: 2px solid ${COLORS[theme].primary}33;
  border-top-color: ${COLORS[theme].primary};
  border-radius: 50%;
  animation: turn 0.75s linear infinite;
}
@keyframes turn { to { transform: rotate(1turn); } }
#failure, #empty { flex: 1; display: grid; align-content: center; justify-items: center; font-weight: 500; }
#empty { font-size: 14px; opacity: 0.7; }
body:not(.failed) #failure, body:not(.empty) #empty { display: none; }
.failed #legend, .failed #chart, .empty #chart { display: none; }
#failure button {
  padding: 12px;
  border: 0;
  background: none;
  color: ${COLORS[theme].primary};
  font: 500 14px system-ui, sans-serif;
  cursor: pointer;
}
</style>
</head>
<body>
<div id="legend"></div>
<div id="chart"></div>
<div id="empty">No data available</div>
<div id="failure">Something went wrong.<button onclick="location.reload()">Reload</button></div>
<script src="chart.js" onerror="document.body.className = 'failed'"></script>
</body>
</html>
`;

/** The page that draws the app's charts, and its data. `script` is the bundle of `page/main.ts`. */
export const registerChart = (app: FastifyInstance, context: ServiceContext, script: string) => {
  app.get<ChartQuery>('/embedded-chart/index.html', async (request, reply) => {
    reply.type(HTML).header('cache-control', 'no-store');
    if (!hasWebSession(context, request)) return reply.code(401).send(signedOutPage);
    return createChartPage(request.query.theme === ChartTheme.ORIGINAL ? 'light' : 'dark');
  });

  app.get<ChartQuery>('/embedded-chart/data', async (request, reply) => {
    if (!prolongSession(context, request, reply)) throw refusal(401, 'The session has ended.');
    const { i = [], frame, financialPeriodType } = request.query;
    const timeFrame = typeof frame === 'string' ? frame : TimeFrame.FRAME_1Y;
    const period = typeof financialPeriodType === 'string' ? financialPeriodType : undefined;
    // One instant for all, or a running session would end elsewhere for each of them.
    const now = context.clock.now();
    const series = [i]
      .flat()
      .map(item => createSeries(context.market, item, timeFrame, now, period));
    reply.header('cache-control', 'no-store');
    return { series: series.filter(entry => entry !== undefined) };
  });

  app.get('/embedded-chart/chart.js', async (_, reply) => {
    reply.type('text/javascript; charset=utf-8').header('cache-control', 'no-cache');
    try {
      return readFileSync(script);
    } catch {
      throw notFound();
    }
  });
};
