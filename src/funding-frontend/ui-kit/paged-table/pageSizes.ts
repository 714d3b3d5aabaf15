export const pageSizes = [5, 10, 15, 20, 25, 50, 100];

export type PageSizeProps = { size: number; onChange: (size: number) => void };
