const tag = (text: string) => ({ type: 'text' as const, text });

/** Both sales modules have this tag. */
export const SALES_TAG = tag('Vendas Online');

export const headerTags = (commercialMode: boolean) =>
  commercialMode ? [tag('Modo Comercial'), SALES_TAG] : [SALES_TAG];
