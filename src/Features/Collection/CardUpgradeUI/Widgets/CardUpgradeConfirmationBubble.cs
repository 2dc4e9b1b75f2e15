/*
 * Fills a pop-up with the stars an upgrade grants and the jokers it costs, and holds the caller's
 * callback until the player agrees. Show stores the callback and sets the widgets before the pop
 * plays; the confirm button hides the bubble and then runs it.
 */
using Brimvale.Common.Jokers;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardUpgrades;

/// <summary>Shows the stars to gain and the jokers to spend, and asks once more.</summary>
public sealed class CardUpgradeConfirmationBubble : Component
{
    SceneObject _jokerParent, _uniqueBackground;
    Image _jokerSprite;
    Text _jokerCount, _blueStarGain, _yellowStarGain;
    Action? _onClick;

    public void Show(IJokerDefinition? joker, int jokerAmount, int blueStarsGains, int yellowStarsGains, bool isUnique, Action onClick)
    {
        _onClick = onClick;
        _blueStarGain.Value = $"+{blueStarsGains}";
        _yellowStarGain.Value = $"+{yellowStarsGains}";
        _yellowStarGain.Object.Parent!.SetActive(yellowStarsGains > 0);
        _jokerParent.SetActive(joker != null);
        _jokerSprite.Sprite = joker?.Icon;
        _jokerCount.Value = $"-{jokerAmount}";
        _uniqueBackground.SetActive(isUnique);
        Object.JShowScalePop(0.12f);
    }

    public void Hide() => Object.SetActive(false);

    void BUTTON_Confirm()
    {
        // Hidden first, so that a callback which shows the bubble again is not undone by this
        // call.
        Hide();
        _onClick?.Invoke();
    }
}
