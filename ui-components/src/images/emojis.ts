import emojiAmazing from 'ui-components/images/emojis/emoji-amazing.png';
import emojiAmazingGrey from 'ui-components/images/emojis/emoji-amazing-grey.png';
import emojiGood from 'ui-components/images/emojis/emoji-happy.png';
import emojiGoodGrey from 'ui-components/images/emojis/emoji-happy-grey.png';
import emojiMeh from 'ui-components/images/emojis/emoji-meh.png';
import emojiMehGrey from 'ui-components/images/emojis/emoji-meh-grey.png';
import emojiSad from 'ui-components/images/emojis/emoji-sad.png';
import emojiSadGrey from 'ui-components/images/emojis/emoji-sad-grey.png';

export {
  emojiAmazing,
  emojiAmazingGrey,
  emojiGood,
  emojiGoodGrey,
  emojiMeh,
  emojiMehGrey,
  emojiSad,
  emojiSadGrey,
};
