export const isWebAddress = (address: string) => /^https?:\/\/[^/\s]/i.test(address);
