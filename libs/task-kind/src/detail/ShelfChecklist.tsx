import { XAlert, XBox, XIcon } from '@team_tovi/kelpa';

const POINTS = [
  'Produto está de fácil acesso para o cliente',
  'O produto está precificado',
  'Está abastecido corretamente',
  'O EAN está correto',
];

/** What "on the shelf" means, before the user says so. */
export const ShelfChecklist = () => (
  <XAlert type="info" title="Certifique-se de que o produto atende aos seguintes pontos">
    {POINTS.map((point) => (
      <XBox key={point} orientation="horizontal" gap="xs" verticalAlign="center">
        <XIcon name="check-bold" size="xs" />
        {point}
      </XBox>
    ))}
  </XAlert>
);
