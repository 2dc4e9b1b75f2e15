namespace Brimvale.Common.Shop;

/// <summary>An offerwall: somebody else's tasks, paid in diamonds. The desktop has none, so take it as an optional parameter.</summary>
public interface ITapjoyService
{
    event Action? OnIsIntroducedChanged;
    event Action? OnEarnedDiamondsChanged;

    bool IsInitialized();

    /// <summary>It may be presented to the player, and has not been yet.</summary>
    bool CanBeIntroduced();

    bool HasEarnedDiamonds();

    /// <summary>Grants what was credited since the last claim, and returns how much that was.</summary>
    int ClaimEarnedDiamonds();

    void TryShowContent();
}
