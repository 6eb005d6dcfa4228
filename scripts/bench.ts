// How fast the data engine and the catalogue of records are, against baselines taken in the same
// run. `npm run bench` makes one bundle of it, as of the app: between files compiled one by one
// every call costs extra.
import { measureBatches } from './bench/liveBatches';
import { measureMerge } from './bench/merge';
import { measureRecords } from './bench/records';
import { measureRegistry } from './bench/registry';
import { printHeading, report } from './bench/report';
import { measureBatchWithoutJit } from './bench/withoutJit';

const main = async () => {
  printHeading();
  const [[parsing, all], [, some], [, one]] = await measureBatches([300, 30, 1]);
  report('live batch, 300 of 300 quoted', all, parsing, 45, { max: 8, maxHigh: 16.7 });
  report('live batch, 30 of 300 quoted', some, all, 1 / 5);
  report('live batch, 1 of 300 quoted', one, all, 1 / 20);

  const [parsingWithoutJit, withoutJit] = measureBatchWithoutJit();
  report('live batch, 300 of 300 quoted, without JIT', withoutJit, parsingWithoutJit, 45);

  const [parsingAnswer, merge] = await measureMerge();
  report('merge of an answer, 400 rows of 15 columns', merge, parsingAnswer, 5);

  const screens = measureRegistry('screens');
  const whole = measureRegistry('all');
  report('first look-up of the 322 screen keys', screens.milliseconds, whole.milliseconds, 1 / 8, {
    max: 10,
  });
  report('heap of the registry after that', screens.megabytes, whole.megabytes, 1 / 5, {
    unit: 'MB',
    max: 3,
  });

  const [marketsBase, markets] = measureRecords('markets');
  const [columnsBase, columns] = measureRecords('columns');
  report(
    'records: first look-up of the 13 market keys',
    markets.milliseconds,
    marketsBase.milliseconds,
    1 / 20,
  );
  report(
    'records: first look-up of the 16 columns',
    columns.milliseconds,
    columnsBase.milliseconds,
    1 / 2,
  );
  report('heap of the records after that', columns.megabytes, columnsBase.megabytes, 1 / 3, {
    unit: 'MB',
  });
};

void main();
