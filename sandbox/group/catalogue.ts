import type { Shape } from '../services/pictures/shapes';

/** One kind of goods. Each of its varieties in each size is a product. */
export interface Goods {
  name: string;
  varieties: string[];
  /** None for goods sold by weight. */
  sizes: string[];
  /** Price of the smallest size, in reais. */
  price: number;
  shape: Shape;
}

export interface Section {
  name: string;
  sector: string;
  brands: string[];
  goods: Goods[];
}

/** A line reads: name | varieties | sizes | price | how it is drawn. */
const section = (name: string, sector: string, brands: string, goods: string): Section => ({
  name,
  sector,
  brands: brands.split(', '),
  goods: goods
    .trim()
    .split('\n')
    .map((line) => {
      const [name = '', varieties = '', sizes = '', price, shape] = line
        .split('|')
        .map((it) => it.trim());
      return {
        name,
        varieties: varieties.split(', '),
        sizes: sizes ? sizes.split(', ') : [],
        price: Number(price),
        shape: shape as Shape,
      };
    }),
});

export const sections: Section[] = [
  section(
    'PADARIA',
    'PERECIVEIS',
    'Trigo Dourado, Forno da Vila, Pão Nosso, Dona Zefa',
    `Pão de Forma | Tradicional, Integral, de Milho, Doze Grãos, sem Casca | 350g, 500g | 7.49 | loaf
     Bolo | de Cenoura com Chocolate, de Fubá, de Laranja, Formigueiro, de Macaxeira | 300g, 400g | 12.9 | cake
     Torrada | Tradicional, Integral, com Alho, com Orégano | 142g, 280g | 4.99 | box
     Pão de Queijo | Tradicional, Coquetel, Recheado | 400g, 1kg | 13.9 | bag
     Bisnaguinha | Tradicional, com Cenoura, Integral | 300g | 6.99 | loaf
     Panetone | de Frutas, com Gotas de Chocolate, Trufado | 400g, 500g | 16.9 | box
     Croissant | Simples, de Chocolate, de Presunto e Queijo | 2 un, 4 un | 8.5 | loaf`,
  ),
  section(
    'HORTIFRUTI',
    'PERECIVEIS',
    'Sítio Novo',
    `Banana | Prata, Nanica, da Terra, Maçã, Pacovan | | 5.99 | banana
     Maçã | Gala, Fuji, Verde, Argentina | | 11.9 | apple
     Laranja | Pera, Bahia, Lima, Seleta | | 4.49 | orange
     Mamão | Formosa, Havaí | | 6.99 | orange
     Manga | Tommy, Palmer, Espada, Rosa | | 5.49 | apple
     Tomate | Italiano, Carmem, Débora | | 7.99 | apple
     Batata | Inglesa, Doce, Asterix, Baroa | | 5.99 | root
     Cebola | Branca, Roxa | | 4.99 | root
     Cenoura | Comum, Orgânica | | 5.29 | root
     Abacaxi | Pérola, Havaí | un | 7.9 | orange
     Alface | Crespa, Americana, Lisa, Roxa | un | 3.49 | leaf
     Couve | Manteiga, Flor, de Bruxelas | un, Bandeja 200g | 3.99 | leaf
     Uva | Thompson, Vitória, Rubi | Bandeja 500g | 9.9 | grape
     Morango | Selecionado, Orgânico | Bandeja 250g | 10.9 | grape
     Cheiro-verde | Tradicional, Coentro, Salsa, Cebolinha | Maço | 2.49 | leaf
     Ovos | Brancos, Vermelhos, Caipiras, de Codorna | 12 un, 20 un, 30 un | 9.9 | egg`,
  ),
  section(
    'CARNES',
    'PERECIVEIS',
    'Boi do Agreste, Campo Bom',
    `Picanha | Bovina, Maturada, Suína | | 69.9 | meat
     Contrafilé | Bovino, em Bifes, em Peça | | 44.9 | meat
     Alcatra | com Maminha, em Bifes, em Cubos | | 39.9 | meat
     Coxão | Mole, Duro, Mole Moído | | 36.9 | meat
     Costela | Bovina, Suína, Minga | | 24.9 | meat
     Carne de Sol | Bovina, de Alcatra | | 49.9 | meat
     Linguiça | Toscana, Calabresa, de Frango, Apimentada | 500g, 700g | 16.9 | sausage
     Hambúrguer | Bovino, de Picanha, de Costela | 360g, 672g | 14.9 | box
     Filé de Frango | Congelado, Resfriado, em Tiras | 500g, 1kg | 13.9 | meat
     Coxa e Sobrecoxa | Congelada, Resfriada, Temperada | 800g, 1kg | 11.9 | meat`,
  ),
  section(
    'LEITES - DERIVADOS',
    'PERECIVEIS',
    'Serra Azul, Vale do Sertão, Boa Ordenha, Fazenda Nova',
    `Leite UHT | Integral, Desnatado, Semidesnatado, sem Lactose | 1L | 5.49 | carton
     Leite em Pó | Integral, Desnatado, Instantâneo | 200g, 400g | 9.9 | can
     Queijo | Coalho, Minas Frescal, Muçarela Fatiado, Prato Fatiado, Parmesão Ralado | 150g, 400g | 12.9 | cheese
     Iogurte | de Morango, Natural, de Coco, de Ameixa, Grego | 170g, 540g | 3.49 | cup
     Requeijão | Tradicional, Light, com Ervas | 200g, 400g | 7.99 | cup
     Manteiga | com Sal, sem Sal, de Garrafa | 200g, 500g | 11.9 | cup
     Creme de Leite | Tradicional, Leve, Fresco | 200g | 3.29 | carton
     Leite Condensado | Integral, Semidesnatado | 395g | 6.49 | can`,
  ),
  section(
    'CONGELADOS',
    'PERECIVEIS',
    'Polo Sul, Casa da Serra, Gela Bem, Prato Feito',
    `Pizza | de Muçarela, de Calabresa, Portuguesa, de Frango com Requeijão, Quatro Queijos | 440g, 460g | 16.9 | box
     Lasanha | à Bolonhesa, de Frango, Quatro Queijos | 350g, 600g | 13.9 | box
     Batata Palito | Tradicional, Crinkle, Temperada | 400g, 1,05kg | 12.9 | bag
     Sorvete | de Creme, de Flocos, Napolitano, de Cajá, de Chocolate | 1,5L, 2L | 22.9 | tub
     Polpa de Fruta | de Acerola, de Cajá, de Maracujá, de Graviola, de Goiaba | 400g | 7.49 | bag
     Empanado de Frango | Tradicional, Crocante, com Queijo | 300g, 600g | 9.9 | box
     Legumes | Seleta, Brócolis, Ervilha | 300g | 8.9 | bag`,
  ),
  section(
    'GRAOS - FARINACEOS',
    'MERCEARIA',
    'Campo Alegre, Roça Boa, Celeiro, Grão Mestre, Sol do Sertão',
    `Arroz | Branco Tipo 1, Parboilizado, Integral, Agulhinha, Arbóreo | 1kg, 5kg | 6.49 | sack
     Feijão | Carioca, Preto, Macassar, Branco, Fradinho | 500g, 1kg | 5.99 | sack
     Farinha | de Trigo, de Mandioca, de Milho, de Rosca, Integral | 500g, 1kg | 4.29 | sack
     Flocão | de Milho, de Arroz | 500g | 2.49 | sack
     Açúcar | Cristal, Refinado, Demerara, Mascavo | 1kg, 5kg | 4.19 | sack
     Café | Tradicional, Extraforte, Gourmet, Descafeinado | 250g, 500g | 14.9 | bag
     Aveia | em Flocos, Farelo | 170g, 450g | 5.49 | box`,
  ),
  section(
    'BISCOITOS',
    'MERCEARIA',
    'Crocante & Cia, Vó Lindaura, Estalo, Pilar do Norte, Doce Lar',
    `Biscoito Recheado | de Chocolate, de Morango, de Baunilha, de Limão, de Doce de Leite | 126g, 140g | 2.79 | tube
     Biscoito Cream Cracker | Tradicional, Integral, Amanteigado | 350g, 400g | 4.99 | bag
     Biscoito Maria | Tradicional, de Chocolate, de Maisena | 350g, 400g | 5.29 | bag
     Wafer | de Chocolate, de Morango, de Avelã, de Limão | 115g, 140g | 2.99 | tube
     Rosquinha | de Coco, de Leite, de Nata, de Chocolate | 300g, 500g | 5.49 | bag
     Biscoito Amanteigado | Tradicional, de Coco, com Goiabada | 200g, 330g | 6.99 | box`,
  ),
  section(
    'MASSAS',
    'MERCEARIA',
    'Nonna Pina, Casa da Serra, Trigo Dourado, Bela Massa',
    `Macarrão | Espaguete, Parafuso, Penne, Ave-maria, Talharim | 400g, 500g | 4.19 | bag
     Macarrão Integral | Espaguete, Penne, Fusilli | 500g | 6.49 | bag
     Macarrão Instantâneo | de Galinha Caipira, de Carne, de Legumes, de Camarão | 80g, 85g | 1.99 | bag
     Massa Fresca | para Lasanha, para Pastel, de Capeletti, de Nhoque | 400g, 500g | 8.9 | box
     Molho de Tomate | Tradicional, Manjericão, à Bolonhesa, Pizza, com Azeitonas | 300g, 340g | 2.69 | pouch`,
  ),
  section(
    'REFRIGERANTES',
    'BEBIDAS',
    'Borbulho, Guará do Vale, Praiano, Fonte Clara',
    `Refrigerante Cola | Tradicional, sem Açúcar, com Limão | 350ml, 600ml, 2L | 3.29 | bottle
     Refrigerante Guaraná | Tradicional, sem Açúcar, com Açaí | 350ml, 1L, 2L | 2.99 | bottle
     Refrigerante Laranja | Tradicional, sem Açúcar | 350ml, 2L | 2.89 | bottle
     Refrigerante Limão | Tradicional, sem Açúcar | 350ml, 2L | 2.89 | bottle
     Água Tônica | Tradicional, sem Açúcar, Rosé | 350ml | 3.49 | drinkcan
     Refrigerante Cajuína | Tradicional, sem Açúcar | 350ml, 1L, 2L | 3.19 | bottle
     Água com Gás | Natural, com Limão, com Tangerina | 300ml, 510ml, 1,5L | 2.29 | bottle`,
  ),
  section(
    'CERVEJAS',
    'BEBIDAS',
    'Maré Alta, Sertaneja, Doze Ilhas, Barril Velho',
    `Cerveja Pilsen | Tradicional, Puro Malte, sem Álcool, Extra, Verão | Lata 269ml, Lata 350ml, Lata 473ml, Garrafa 600ml | 3.19 | drinkcan
     Cerveja Lager | Tradicional, Premium, sem Glúten | Long Neck 330ml, Lata 350ml | 5.49 | beer
     Cerveja IPA | Tradicional, Session, Tropical | Long Neck 355ml, Lata 473ml | 9.9 | beer
     Cerveja Escura | Malzbier, Stout | Long Neck 355ml, Lata 350ml | 5.9 | beer
     Cerveja de Trigo | Clara, Escura | Long Neck 355ml, Garrafa 600ml | 10.9 | beer`,
  ),
  section(
    'HIGIENE PESSOAL',
    'HIGIENE E BELEZA',
    'Alvura, Flor de Maio, Bem Cuidar, Sereno',
    `Sabonete | de Lavanda, de Erva-doce, de Coco, Antibacteriano, de Aveia | 85g, 90g | 2.49 | soap
     Shampoo | Cabelos Secos, Cabelos Oleosos, Anticaspa, Infantil, com Babosa | 325ml, 400ml | 12.9 | lotion
     Condicionador | Cabelos Secos, Cacheados, Infantil | 325ml, 400ml | 13.9 | lotion
     Creme Dental | Menta, Branqueador, Sensitive, Infantil | 70g, 90g | 3.99 | paste
     Desodorante | Roll-on, Aerossol, Creme, sem Perfume | 50ml, 150ml | 9.9 | spray
     Papel Higiênico | Folha Dupla, Folha Tripla, Neutro | 4 un, 12 un | 7.9 | rolls`,
  ),
  section(
    'LIMPEZA DA CASA',
    'LIMPEZA',
    'Casa Limpa, Brilhoso, Ipê Claro, Mãos de Fada',
    `Detergente | Neutro, de Maçã, de Limão, de Coco, Clear | 500ml | 2.49 | lotion
     Desinfetante | de Pinho, de Lavanda, de Eucalipto, Floral, Marine | 500ml, 1L, 2L | 5.49 | jug
     Água Sanitária | Tradicional, Perfumada | 1L, 2L, 5L | 3.99 | jug
     Limpador Multiuso | Tradicional, com Álcool, de Laranja, Antigordura | 500ml | 4.99 | spray
     Sabão em Pó | Tradicional, Lavanda, Roupas Coloridas | 800g, 1,6kg | 9.9 | box
     Amaciante | Azul, Intenso, Bebê, Concentrado | 500ml, 2L | 7.9 | jug
     Esponja | Multiuso, para Antiaderentes, de Aço | 1 un, 4 un | 2.19 | soap`,
  ),
];
