import { renderToStaticMarkup } from 'react-dom/server';
import { MemoryRouter } from 'react-router-dom';
import { expect, test } from 'vitest';
import { Badge } from './Badge';
import { Button } from './Button';
import { Header } from './Header';

const draw = (content: React.ReactNode) =>
  renderToStaticMarkup(<MemoryRouter>{content}</MemoryRouter>);
/** The texts of a drawn widget, with a "|" in place of the tags between them. */
const textOf = (html: string) => html.replace(/<[^>]+>/g, '|').replace(/\|+/g, '|');

test.each([
  ['|Loja|B031|', <Button key="1" label="Loja{{s}}B031" storeButton />],
  ['|Loja{{s}}B031|', <Button key="2" label="Loja{{s}}B031" />],
  ['|Notas|3|', <Button key="3" label="Notas" badgeCounter={3} />],
  ['|Notas|', <Button key="4" label="Notas" badgeCounter={0} />],
  ['|', <Button key="5" label="Notas" loading />],
  ['|Nove|', <Badge key="6" value="9" label="Nove" forFilter />],
  ['|9|', <Badge key="7" value="9" label="Nove" />],
  [
    '|A|B|Hoje|Notas|Loja B031|',
    <Header key="8" title="Notas" strapline="Hoje" store="B031" badgeTitle={['A', 'B']} />,
  ],
  [
    '|Busca|Notas|',
    <Header key="9" subtitle="Notas">
      Busca
    </Header>,
  ],
])('a widget shows the texts %s', (text, widget) => {
  expect(textOf(draw(widget))).toBe(text);
});

test('a disabled button looks disabled and takes no taps', () => {
  const html = draw(<Button label="Gerar" type="secondary" size="small" disabled />);
  expect(html).toContain('class="ondra-button-component disabled small secondary"');
  expect(html).toContain('disabled=""');
});
