/** On a phone the system shows pushed messages. */
export const MessageCards = () => null;
