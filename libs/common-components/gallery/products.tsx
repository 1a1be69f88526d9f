import { XCard, XText } from '@team_tovi/kelpa';
import { useState } from 'react';
import { HeaderProduct, ProductItem } from '../src';

const BREAD = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 96"><rect width="40" height="96" rx="8" fill="#c98a3c"/></svg>',
)}`;

export default function Products() {
  const [tap, setTap] = useState('');
  return (
    <>
      <output aria-label="Toques">{tap}</output>

      <h2>ProductItem</h2>
      <ProductItem
        productDescription="Pão de Forma Integral 500g"
        ean="7891000100103"
        sku={1234567}
        curve="A"
        src={BREAD}
        upperStates={[{ text: 'Expira hoje', state: 'error' }]}
        states={[
          { text: 'Com o conferente', status: 'sky-blue' },
          // The state decides on the colour, and `status` has no effect.
          { text: 'Rejeitada', state: 'error', status: 'black' },
        ]}
        withDivider
        rightArrow
        onClick={() => setTap('produto')}
        onClickRemove={() => setTap('remover')}
      />
      <ProductItem
        productDescription="Bolo de Cenoura com Cobertura de Chocolate Meio Amargo 400g"
        ean="7891000244906"
        stock="2,5"
        unit="KG"
        weightVariable
        competitor="Supermercado Atacadista da Avenida Beira-Mar, Loja 7"
        descriptionLineClamp={2}
        onClickRemove={() => setTap('remover')}
      />
      <ProductItem skeleton withDivider states={[{ text: 'Oculta', status: 'black' }]} />
      <XCard onClick={() => setTap('cartão')}>
        <ProductItem
          productDescription="Torrada Tradicional 142g"
          ean="7896005800011"
          stock={30}
          unit="UN"
          upperStates={[{ text: 'Ponta de gôndola', status: 'sky-blue' }]}
        />
      </XCard>

      <h2>HeaderProduct</h2>
      <HeaderProduct
        onBack={() => setTap('voltar')}
        tags={[
          { text: 'B031', type: 'text' },
          { text: 'Alerta de Perda de Venda', type: 'text' },
        ]}
        productDescription="Pão de Forma Integral 500g"
        ean="7891000100103"
        sku={1234567}
        states={[{ text: 'Pendente', state: 'info' }]}
      >
        <XText>Última recepção: 20/12/26</XText>
      </HeaderProduct>
    </>
  );
}
