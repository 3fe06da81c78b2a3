/*
 * Feeds ServerText HTML strings, from short inline markup to a whole product description, which is
 * rendered once without a line limit and once with numberOfLines set to 2.
 */
import { View } from 'react-native';
import { s } from '#/core/theme';
import { ServerText } from '#/ui/atoms/ServerText/ServerText';
import type { Example } from '../types';

/**
 * One string covers paragraphs, a heading, both kinds of list, nested italics, a link and a span
 * that follows its text without a space, so the two examples using it exercise the same markup.
 */
const description =
  '<p>Two-ply oxford, washed once before we cut it.</p><h3>What you get</h3><ul><li>140 gsm oxford, <i>soft from the first wear</i></li><li>Collar points button down and stay there, whatever the wind on the platform thinks of it</li></ul><ol><li>Wash</li><li>Dry</li></ol><p>More in the <a href="https://www.quelto.example/care">care guide</a>.</p><p>SKU:<span>QSH18363-SKY</span></p>';

export const title = 'ServerText';
export const examples: Example[] = [
  {
    name: 'One line',
    Show: () => (
      <View style={{ padding: s(16), gap: s(8) }}>
        <ServerText html="<b>60 minutes</b> from store to door in 8 cities" variant="textLight12" />
        <ServerText
          html="<span style='color:#E16E50'>40% off</span> the list price, <u>today</u> <s>tomorrow</s>"
          variant="textLight12"
        />
      </View>
    ),
  },
  {
    name: 'A description',
    Show: () => <ServerText html={description} variant="textLight12" containerStyle={{ padding: s(16) }} />,
  },
  {
    name: 'Truncated to two lines',
    Show: () => (
      <ServerText
        html={description}
        variant="textLight12"
        numberOfLines={2}
        containerStyle={{ margin: s(16) }}
      />
    ),
  },
];
