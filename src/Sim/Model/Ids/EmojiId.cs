/*
 * Numbers the emojis; 0, the default of a field, means none.
 */
namespace Cairnfall.Sim;

public enum EmojiId { None = 0, Smile = 1, Thumb = 2, Help = 3 }
