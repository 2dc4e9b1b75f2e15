using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A bar with the cards held over those needed.</summary>
public abstract class AUIHeroVisualCardsDisplay : Component
{
    /// <summary>A tile has no room for more digits, and one purchase can bring a million cards.</summary>
    const int LongestInFull = 9999;

    UIProgressBar _bar;

    public void Initialize(int currentAmount, int requiredAmount)
    {
        _bar.SetProgress(currentAmount, requiredAmount);
        _bar.Value = $"{NumberFormatter.Format(currentAmount, LongestInFull)}/{NumberFormatter.Format(requiredAmount, LongestInFull)}";
    }
}

/// <summary>Towards the next level.</summary>
public sealed class UIHeroVisualHeroCardsDisplay : AUIHeroVisualCardsDisplay;

/// <summary>Towards a locked hero's joining.</summary>
public sealed class UIHeroVisualUnlockCardsDisplay : AUIHeroVisualCardsDisplay;

public sealed class UIHeroVisualDiamondDisplay : Component
{
    Text _diamondsAmountText;

    public void SetDiamondsAmount(long amount) => _diamondsAmountText.Value = $"<icon=icon-diamond> {NumberFormatter.Format(amount)}";
}
