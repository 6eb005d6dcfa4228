/** Given by `timeZoneEnvironment`. */
declare const setTimeZone: (timeZone: string) => void;

/** Runs tests west and east of UTC, where a day's midnight lies on either side of UTC's. */
export const describeInTimeZones = (title: string, tests: () => void) =>
  describe.each(['America/Los_Angeles', 'Asia/Dubai', 'Asia/Tokyo'])(`${title} in %s`, timeZone => {
    beforeAll(() => setTimeZone(timeZone));
    tests();
  });
