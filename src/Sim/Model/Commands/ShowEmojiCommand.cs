/*
 * Lets a sender show an emoji in company too, provided the value read from the stream is a defined
 * EmojiId; execution only raises an event for the sender's hero.
 */
namespace Cairnfall.Sim;

public sealed class ShowEmojiCommand : KelSimulationCommand
{
    public EmojiId emojiId;

    public override void Serialize(SimBitStream stream) => stream.Serialize(ref emojiId);

    public override bool IsAllowedInCompany(Frame frame, int playerIndex) => Enum.IsDefined(emojiId);

    public override void Execute(Frame frame, int playerIndex) => frame.Events.EmojiSelected(GetPlayerEntity(frame, playerIndex), emojiId);
}
