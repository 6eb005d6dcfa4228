import { answer, createProvider, getIds, resourcesWithoutSparkline as resources } from './engine';
import { compare, time } from './measure';

/**
 * From the parsed answer of 400 instruments to the list. Without the sparkline: its megabytes of
 * closes would make the baseline so long that any merge looked fast.
 */
export const measureMerge = () => {
  const ULXs = getIds(400);
  const texts = new Map<string, string>();
  return compare(async () => {
    let baseline = 0;
    let start = 0;
    let end = 0;
    const provider = createProvider(async body => {
      const question = JSON.stringify(body.keys);
      if (!texts.has(question)) texts.set(question, answer(body));
      let parsed: unknown;
      baseline += time(() => (parsed = JSON.parse(texts.get(question)!)));
      start = performance.now();
      return parsed;
    });
    await new Promise<void>((resolve, reject) =>
      provider.loadStaticULXsData({ ULXs, resources, disableWSData: true }).subscribe({
        next: () => (end = performance.now()),
        complete: resolve,
        error: reject,
      }),
    );
    return [baseline, end - start];
  });
};
