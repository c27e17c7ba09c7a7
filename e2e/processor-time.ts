import type { Page } from '@playwright/test';

type Cost = (work: () => Promise<unknown>) => Promise<number>;

const parts = new Set(['ScriptDuration', 'LayoutDuration', 'RecalcStyleDuration']);

/** Measures the milliseconds that the page's script and layout keep the processor, whatever else the machine is busy with. */
export async function processorTime(page: Page): Promise<Cost> {
  const thread = await page.context().newCDPSession(page);
  await thread.send('Performance.enable', { timeDomain: 'threadTicks' });
  const soFar = async () => {
    const { metrics } = await thread.send('Performance.getMetrics');
    return 1000 * metrics.filter(({ name }) => parts.has(name)).reduce((sum, { value }) => sum + value, 0);
  };
  return async (work) => {
    const before = await soFar();
    await work();
    return (await soFar()) - before;
  };
}

/** 16 ms, and on a slow machine the time of a piece of work that a usual one does in 16 ms. */
export async function oneFrame(page: Page, cost: Cost): Promise<number> {
  const work = () =>
    page.evaluate(
      () =>
        new Promise<void>((done) =>
          setTimeout(() => {
            Array.from({ length: 35_000 }, (_, index) => String((index * 7919) % 35_023)).sort();
            done();
          }),
        ),
    );
  return Math.max(16, await cost(work));
}
