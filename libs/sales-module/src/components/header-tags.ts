const tag = (text: string) => ({ type: 'text' as const, text });

export const headerTags = (commercialMode: boolean) =>
  commercialMode ? [tag('Modo Comercial'), tag('Vendas Online')] : [tag('Vendas Online')];
