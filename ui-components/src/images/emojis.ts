import emojiAmazing from './emojis/emoji-amazing.png';
import emojiAmazingGrey from './emojis/emoji-amazing-grey.png';
import emojiGood from './emojis/emoji-happy.png';
import emojiGoodGrey from './emojis/emoji-happy-grey.png';
import emojiMeh from './emojis/emoji-meh.png';
import emojiMehGrey from './emojis/emoji-meh-grey.png';
import emojiSad from './emojis/emoji-sad.png';
import emojiSadGrey from './emojis/emoji-sad-grey.png';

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
