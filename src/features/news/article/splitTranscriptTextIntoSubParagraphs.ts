const SENTENCE_GAP = /(?<=[.!?])\s+/;

/** Cuts a speaker's turn into blocks of some sentences each. "Mr." ends a sentence too. */
export const splitTranscriptTextIntoSubParagraphs = (text: string, groupSize = 5) => {
  const sentences = text.trim().split(SENTENCE_GAP);
  return Array.from({ length: Math.ceil(sentences.length / groupSize) }, (_, group) =>
    sentences.slice(group * groupSize, (group + 1) * groupSize).join(' '),
  );
};
