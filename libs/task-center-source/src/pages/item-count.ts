/** "1 item", "2 itens". */
export const itemCount = (count: number): string => `${count} ${count === 1 ? 'item' : 'itens'}`;
