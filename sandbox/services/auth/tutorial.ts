const LINES = [
  ['24', '760', 'Como abrir um VEQ'],
  ['13', '715', '1. Entre no portal de chamados com o seu usuário da rede.'],
  ['13', '690', '2. Escolha a aplicação e descreva o acesso que você precisa.'],
  ['13', '665', '3. Envie. O pedido segue para o seu gestor e depois para a segurança.'],
  ['13', '640', '4. Acompanhe a situação no aplicativo, em Perfil, Consulta VEQ.'],
];

/**
 * How to ask for access to an application (a "VEQ"), on one page of PDF. Drawn here, so that no binary file has to be
 * kept.
 */
export function createTutorialPdf(): Buffer {
  const text = LINES.map(([size, y, line]) => `BT /F1 ${size} Tf 60 ${y} Td (${line}) Tj ET`).join(
    '\n',
  );
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ];
  let file = '%PDF-1.4\n';
  // A PDF ends with a table that says where each of its objects begins.
  const offsets = objects.map((content, i) => {
    const offset = file.length;
    file += `${i + 1} 0 obj\n${content}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const tableOffset = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${tableOffset}\n%%EOF\n`;
  return Buffer.from(file, 'latin1');
}
