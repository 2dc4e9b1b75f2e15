/*
 * Presents a level number, a description and star gains that the caller has already worked out,
 * and tells through the active state of its own object whether it is open.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardUpgrades;

/// <param name="Level">The level that the upgrade reaches, from 0.</param>
public readonly record struct NextUpgradeTooltipData(string NextUpgradeDescription, int BlueStars, int YellowStars, int Level);

/// <summary>What a card's next level brings.</summary>
public sealed class CardUpgradeTooltip : Component
{
    Text _nextLevelText, _descriptionText, _blueStarsText, _yellowStarsText;

    public bool IsOpened => Object.ActiveSelf;

    public void Show(NextUpgradeTooltipData data)
    {
        // Levels count from 0 in the data but from 1 on screen, so Level 4 is shown as 5.
        _nextLevelText.SetKey("cardview.level", data.Level + 1);
        _descriptionText.Value = data.NextUpgradeDescription;
        _descriptionText.Object.SetActive(data.NextUpgradeDescription != "");
        _blueStarsText.Value = $"+{data.BlueStars}";
        _yellowStarsText.Value = $"+{data.YellowStars}";
        _yellowStarsText.Object.Parent!.SetActive(data.YellowStars > 0);
        Object.JShowScalePop(0.14f);
    }

    public void Hide() => Object.SetActive(false);
}
