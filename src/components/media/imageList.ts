/** One picture of several, as forms keep it. */
export interface ImageLinkEntry {
  id: number;
  /** Its download address. */
  imageLink: string;
}

/** The list with one more picture, whose id is taken by no other. */
export const withImage = (images: ImageLinkEntry[], imageLink: string): ImageLinkEntry[] => [
  ...images,
  { id: 1 + Math.max(-1, ...images.map(({ id }) => id)), imageLink },
];

export const withoutImage = (images: ImageLinkEntry[], removed: number) => images.filter(({ id }) => id !== removed);
