declare module 'qrcode' {
  export function create(text: string): { modules: { size: number; get(row: number, column: number): number } };
}
