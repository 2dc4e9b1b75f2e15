using Brimvale.Common.BubblePopups;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerLevel;

/// <summary>What the power makes of one stat.</summary>
public sealed class UIPlayerPowerBubble : BaseBubble
{
    Text _text;

    public void Display(string text) => _text.Value = text;
}
