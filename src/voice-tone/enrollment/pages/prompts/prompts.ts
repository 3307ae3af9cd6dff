interface Prompt {
  text: string;
  author: string;
  bookTitle: string;
  /** How many embeddings of the voice this reading has to produce. */
  requiredNumEmbeddings: number;
}

const prompt = (author: string, bookTitle: string, text: string): Prompt => ({
  text,
  author,
  bookTitle,
  requiredNumEmbeddings: 3,
});

/** The prompts in the order in which they are read. */
export const PROMPTS: readonly Prompt[] = [
  prompt(
    'Lewis Carroll',
    "Alice's Adventures in Wonderland",
    'Alice was beginning to get very tired of sitting by her sister on the bank, and of having nothing to do.',
  ),
  prompt(
    'Kenneth Grahame',
    'The Wind in the Willows',
    'The Mole had been working very hard all the morning, spring-cleaning his little home. First with brooms, then with dusters.',
  ),
  prompt(
    'Herman Melville',
    'Moby-Dick',
    'I thought I would sail about a little and see the watery part of the world.',
  ),
  prompt(
    'Frances Hodgson Burnett',
    'The Secret Garden',
    'One of the strange things about living in the world is that it is only now and then one is quite sure one is going to live forever and ever and ever.',
  ),
  prompt(
    'Charles Dickens',
    'A Tale of Two Cities',
    'It was the best of times, it was the worst of times, it was the age of wisdom, it was the age of foolishness.',
  ),
  prompt(
    'Jane Austen',
    'Pride and Prejudice',
    'It is a truth universally acknowledged, that a single man in possession of a good fortune, must be in want of a wife.',
  ),
];
