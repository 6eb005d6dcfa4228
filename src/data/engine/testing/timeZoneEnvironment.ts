import { TestEnvironment } from 'jest-environment-node';

/**
 * Lets a test change the time zone with `setTimeZone`. The `process` that tests see is a copy, and
 * only the real one reaches the clock.
 */
export default class TimeZoneEnvironment extends TestEnvironment {
  private readonly timeZone = process.env.TZ;

  async setup() {
    await super.setup();
    Object.assign(this.global, {
      setTimeZone: (timeZone: string) => {
        process.env.TZ = timeZone;
      },
    });
  }

  async teardown() {
    if (this.timeZone === undefined) delete process.env.TZ;
    else process.env.TZ = this.timeZone;
    await super.teardown();
  }
}
