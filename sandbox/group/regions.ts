/** A city's districts name its stores. */
export interface City {
  /**
   * Written with its accents, as people read it.
   */
  name: string;
  /**
   * The state's two letters. It belongs to the city and not to the region, since a region can span
   * two states: Aracaju is in SE and Maceió in AL, both in region 15.
   */
  uf: string;
  /**
   * In decimal degrees; negative values lie south of the equator.
   */
  latitude: number;
  /**
   * In decimal degrees; negative values lie west of Greenwich.
   */
  longitude: number;
  /** First digits of its postal codes (CEP). */
  cep: number;
  /**
   * Without the city's name, in the order in which they are written in the list below.
   */
  districts: string[];
}

/**
 * A group of cities under one regional manager's care. People refer to it by id, never by name.
 */
export interface Region {
  /**
   * The scope 'managed region' compares it with a store's region_id. The regional manager in
   * people.ts has 12 and the tests of rights use 12 and 13, so a new number here has to be carried
   * over to the seeds.
   */
  id: number;
  name: string;
  cities: City[];
}

/**
 * Keeps the list below compact: coordinates come as a pair, latitude first, and districts as one
 * string. The separator is a comma with one blank, so 'Bairro Novo, Casa Caiada, Rio Doce' gives
 * three districts, while a comma without the blank would leave two names joined as one.
 */
const city = (
  name: string,
  uf: string,
  [latitude, longitude]: [number, number],
  cep: number,
  districts: string,
): City => ({ name, uf, latitude, longitude, cep, districts: districts.split(', ') });

/**
 * Ids run from 12 to 18 without repeats, and a new region needs one of its own. The postal digits
 * are numbers and so can't keep a leading zero: São Paulo's 4538 stands for 04538 and has to be
 * padded to five digits wherever it is written out.
 */
export const regions: Region[] = [
  {
    id: 12,
    name: 'Paraíba',
    cities: [
      city(
        'João Pessoa',
        'PB',
        [-7.1195, -34.845],
        58039,
        'Tambaú, Manaíra, Bessa, Bancários, Cabo Branco, Torre, Mangabeira, Jaguaribe',
      ),
      city(
        'Campina Grande',
        'PB',
        [-7.2307, -35.8817],
        58400,
        'Catolé, Prata, Alto Branco, Centenário',
      ),
    ],
  },
  {
    id: 13,
    name: 'Pernambuco',
    cities: [
      city(
        'Recife',
        'PE',
        [-8.0476, -34.877],
        51020,
        'Boa Viagem, Casa Forte, Espinheiro, Graças, Madalena, Pina, Encruzilhada',
      ),
      city('Olinda', 'PE', [-8.0089, -34.8553], 53020, 'Bairro Novo, Casa Caiada, Rio Doce'),
      city('Caruaru', 'PE', [-8.2835, -35.9761], 55014, 'Maurício de Nassau, Indianópolis'),
    ],
  },
  {
    id: 14,
    name: 'Bahia',
    cities: [
      city(
        'Salvador',
        'BA',
        [-12.9714, -38.5014],
        41820,
        'Pituba, Barra, Itapuã, Rio Vermelho, Brotas, Stella Maris, Cabula',
      ),
      city(
        'Feira de Santana',
        'BA',
        [-12.2664, -38.9663],
        44001,
        'Kalilândia, Tomba, Ponto Central',
      ),
      city('Vitória da Conquista', 'BA', [-14.8661, -40.8394], 45028, 'Candeias, Recreio'),
    ],
  },
  {
    id: 15,
    name: 'Sergipe e Alagoas',
    cities: [
      city(
        'Aracaju',
        'SE',
        [-10.9472, -37.0731],
        49037,
        'Atalaia, Jardins, Grageru, Luzia, Farolândia',
      ),
      city(
        'Maceió',
        'AL',
        [-9.6658, -35.735],
        57035,
        'Ponta Verde, Jatiúca, Farol, Pajuçara, Serraria',
      ),
    ],
  },
  {
    id: 16,
    name: 'Ceará e Rio Grande do Norte',
    cities: [
      city(
        'Fortaleza',
        'CE',
        [-3.7319, -38.5267],
        60165,
        'Aldeota, Meireles, Cocó, Messejana, Parangaba, Papicu',
      ),
      city('Natal', 'RN', [-5.7945, -35.211], 59020, 'Tirol, Petrópolis, Ponta Negra, Lagoa Nova'),
      city('Mossoró', 'RN', [-5.1878, -37.3442], 59603, 'Nova Betânia, Abolição'),
    ],
  },
  {
    id: 17,
    name: 'Minas Gerais',
    cities: [
      city(
        'Belo Horizonte',
        'MG',
        [-19.9167, -43.9345],
        30140,
        'Savassi, Lourdes, Buritis, Pampulha, Santa Tereza, Castelo',
      ),
      city('Uberlândia', 'MG', [-18.9186, -48.2772], 38400, 'Fundinho, Santa Mônica, Tibery'),
      city('Juiz de Fora', 'MG', [-21.7642, -43.3503], 36010, 'São Mateus, Benfica, Cascatinha'),
    ],
  },
  {
    id: 18,
    name: 'São Paulo',
    cities: [
      city(
        'São Paulo',
        'SP',
        [-23.5505, -46.6333],
        4538,
        'Moema, Tatuapé, Santana, Butantã, Ipiranga, Vila Mariana, Perdizes, Lapa',
      ),
      city('Campinas', 'SP', [-22.9099, -47.0626], 13025, 'Cambuí, Taquaral, Barão Geraldo'),
      city('São José dos Campos', 'SP', [-23.2237, -45.9009], 12246, 'Jardim Aquarius, Urbanova'),
    ],
  },
];

/**
 * Street names without house number, district or city; none is tied to an entry of the regions
 * above.
 */
export const STREETS = [
  'Avenida Epitácio Pessoa',
  'Rua das Palmeiras',
  'Avenida Beira Mar',
  'Rua Quinze de Novembro',
  'Avenida Getúlio Vargas',
  'Rua Sete de Setembro',
  'Avenida Presidente Kennedy',
  'Rua Dom Pedro II',
  'Avenida Brasil',
  'Rua São José',
];
