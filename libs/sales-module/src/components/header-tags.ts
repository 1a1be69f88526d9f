const tag = (text: string) => ({ type: 'text' as const, text });

/** The tags in the header of a sales screen. */
export const headerTags = (commercialMode: boolean) =>
  commercialMode ? [tag('Modo Comercial'), tag('Vendas Online')] : [tag('Vendas Online')];
