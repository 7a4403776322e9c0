/** Phones have the font of the icons from their build, as that of the texts. */
export {};
