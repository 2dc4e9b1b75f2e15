/*
 * On a click, multiplies the current power by the influence that the power config gives this stat,
 * and shows the product in a bubble at the middle of the button's top edge.
 */
using System.Numerics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.PlayerLevel;

/// <summary>Tells in a bubble what the power makes of one stat.</summary>
public sealed class UIPLayerPowerPanelStatIconButton : Component
{
    StatAttribute _stat;
    Box _button;
    Template _bubble;
    IBubblePopupsService _bubbles;
    IBlueStarsPowerService _power;

    void Construct(IBubblePopupsService bubbles, IBlueStarsPowerService power) => (_bubbles, _power) = (bubbles, power);

    void BUTTON_StatClicked()
    {
        // First throws when nothing matches, so a stat set on this button needs an entry in
        // InfluencedStats.
        var influence = _power.Config.InfluencedStats.First(stat => stat.StatAttribute == _stat).Influence;
        var text = $"x{NumberFormatter.Format(_power.GetCurrentPowerMultiply() * influence)}%";
        _bubbles.ShowCustomBubble(_bubble, bubble => ((UIPlayerPowerBubble)bubble).Display(text),
            new Vector2(_button.ScreenRect.Center.X, _button.ScreenRect.Top));
    }
}
