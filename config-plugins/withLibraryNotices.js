const { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** Adds the notices to the app that the licenses of its fonts and libraries require. */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (result) => {
      const { platformProjectRoot, projectRoot } = result.modRequest;
      const assets = join(platformProjectRoot, 'app/src/main/assets');
      mkdirSync(assets, { recursive: true });
      writeFileSync(join(assets, 'open-source-notices.txt'), notices(projectRoot));
      return result;
    },
  ]);

function notices(root) {
  const { packages } = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8'));
  /** Many packages share the same text. */
  const owners = new Map([[noticeIn(join(root, 'assets/fonts')), ['Open Sans']]]);
  for (const [folder, { dev, link }] of Object.entries(packages)) {
    const path = join(root, folder);
    // Packages for other systems may not be installed.
    if (!folder.startsWith('node_modules/') || dev || link || !existsSync(path)) continue;
    const about = JSON.parse(readFileSync(join(path, 'package.json'), 'utf8'));
    const notice = noticeIn(path) || shortNotice(about);
    owners.set(notice, [...(owners.get(notice) ?? []), `${about.name} ${about.version}`]);
  }
  const parts = [...owners].map(([notice, names]) => `${[...new Set(names)].join(', ')}\n\n${notice}`);
  return ['This app is built with the following open-source software.', ...parts].join(
    `\n\n${'-'.repeat(80)}\n\n`,
  );
}

const noticeIn = (folder) =>
  readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isFile() && /^(licen[cs]e|notice|copying)/i.test(entry.name))
    .map(({ name }) => readFileSync(join(folder, name), 'utf8').trim())
    .join('\n\n');

/** For packages that name their license without including its text. */
function shortNotice({ license, author, homepage = '' }) {
  const holder = typeof author === 'object' ? author.name : author;
  return [`Licence: ${license}`, holder && `Copyright: ${holder}`, homepage].filter(Boolean).join('\n');
}
