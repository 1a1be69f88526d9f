/** "1 item", "2 itens". */
export const formatItemCount = (count: number): string =>
  `${count} ${count === 1 ? 'item' : 'itens'}`;
