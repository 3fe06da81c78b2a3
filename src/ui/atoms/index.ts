export { IconButton, type IconButtonProps } from './IconButton/IconButton';
export { Image, type ImageProps } from './Image/Image';
export { ServerText, type ServerTextProps } from './ServerText/ServerText';
export { Shimmer, type ShimmerProps } from './Shimmer/Shimmer';
export { Text, type TextProps } from './Text/Text';
export { TextButton, type TextButtonProps } from './TextButton/TextButton';
export { Touchable, type TouchableProps } from './Touchable/Touchable';
export { Video, type VideoProps } from './Video/Video';
