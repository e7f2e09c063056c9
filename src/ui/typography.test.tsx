import { render, screen } from '@testing-library/react-native';
import { colors } from '#/foundation/look/colors';
import { Typography } from './Typography';

const { black700, black900 } = colors.neutral;
const { SmallParagraph, AnimatedHeaderOne, UISubheader02, InterstitialTitle } = Typography;

test.each([
  [
    "a caller's size leaves the rest of a preset",
    <SmallParagraph key="" style={{ fontSize: 11 }} />,
    { fontSize: 11, lineHeight: 20, fontFamily: 'OpenSans-Regular', color: black900 },
  ],
  [
    'so it does in an animated text',
    <AnimatedHeaderOne key="" style={{ opacity: 0.5 }} />,
    { opacity: 0.5, fontSize: 40, fontFamily: 'BrevaroFont-Regular' },
  ],
  ['a subheader is grey', <UISubheader02 key="" color="" />, { color: black700 }],
  ['or in its own colour', <UISubheader02 key="" color="#123456" />, { color: '#123456' }],
  ['a popup title has room below', <InterstitialTitle key="" />, { paddingBottom: 24, paddingTop: 15 }],
  ['but none on a small screen', <InterstitialTitle key="" smallScreen />, { paddingBottom: 0 }],
])('%s', (_, text, style) => {
  render(text);
  expect(screen.root).toHaveStyle(style);
});
