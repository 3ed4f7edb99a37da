using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>What a bot presses in this tick.</summary>
public static class BotInput
{
    extension(ref Bot bot)
    {
        public InputData GetInput(Frame frame) => bot.botInput;
        public void SetInput(InputData input) => bot.botInput = input;
    }
}
