import { XBox, XDivider, XText, XVSpace } from '@team_tovi/kelpa';
import { useState } from 'react';

const SIZES = [4, 5, 6, 7, 8, 9, 10, 11, 12] as const;
const TONES = ['darkest', 'dark', 'medium', 'dim', 'disabled'] as const;
const COLORS = ['green', 'orange', 'pink', 'purple', 'red', 'sky-blue', 'yellow', 'turquoise'];
const PRODUCT = 'Bolo de Cenoura com Cobertura de Chocolate Congelado 400g Embalagem Econômica';

/** The kit's texts and boxes on `/gallery`. */
export default function Layout() {
  const [taps, setTaps] = useState(0);
  return (
    <>
      <h2>XText</h2>
      <XBox>
        {SIZES.map((size) => (
          <XText key={size} fontSize={size} weight="bold" lineHeight="title">
            Pão de Forma {size}
          </XText>
        ))}
      </XBox>
      <XBox orientation="horizontal" gap="m" wrap>
        {[...TONES, ...COLORS].map((color) => (
          <XText key={color} color={color} weight="bold">
            {color}
          </XText>
        ))}
      </XBox>
      <XText fontSize={10}>
        Olá, <XText weight="bold">Marina</XText> 👋🏼
      </XText>
      <XText fontSize={10} weight="bold" lineClamp={1}>
        {PRODUCT}
      </XText>
      <XText lineClamp={2}>{`${PRODUCT}. ${PRODUCT}.`}</XText>
      <XText>7891000100103789100010010378910001001037891000100103</XText>
      <XText textAlign="right">R$ 8,99</XText>
      <XText skeleton fontSize={10}>
        Pão de Forma Integral
      </XText>
      <XText skeleton />

      <h2>XBox</h2>
      <XBox gap="s">
        <XBox orientation="horizontal" horizontalAlign="between">
          <XText color="medium">Venda esperada</XText>
          <XText weight="bold">24 un</XText>
        </XBox>
        <XDivider />
        <XBox orientation="horizontal" horizontalAlign="between">
          <XText color="medium">Venda realizada</XText>
          <XText weight="bold">3 un</XText>
        </XBox>
        <XBox orientation="horizontal" gap="s">
          <XText color="medium">{PRODUCT}</XText>
          <XText weight="bold">17,345&nbsp;KG</XText>
        </XBox>
        <XBox orientation="horizontal" gap="s">
          <XText color="medium">Email</XText>
          <XText weight="bold">marina.araujo.loja.joao.pessoa.centro@murvanel.example</XText>
        </XBox>
        <XVSpace size="m" />
        <XDivider />
        <XBox orientation="horizontal" horizontalAlign="between" onClick={() => setTaps(taps + 1)}>
          <XText weight="bold">Ordenar por</XText>
          <XText color="dim">{taps}</XText>
        </XBox>
      </XBox>
    </>
  );
}
