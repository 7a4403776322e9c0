/** The rows of a table that is written as text; "|" parts its columns. */
export const rowsOf = (table: string) =>
  table
    .split('\n')
    .filter(Boolean)
    .map((line) => line.split('|').map((cell) => cell.trim()));
