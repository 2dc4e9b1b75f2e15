/*
 * Turns the contents of the pot into two counters and a number of visible heaps. The sums come
 * either from the tiers that the runners stand on or from the service's real pool values, and both
 * ways end in Show. It writes the counters, then measures the sum against a full pot and lets
 * SetProgress switch the heaps.
 */
using System.Numerics;
using Brimvale.Common.LiveEvents;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events.TolvatRace;

/// <summary>The pot's coins and designs, and the heaps that rise in it: quickly at first, slowly towards a full pot.</summary>
public sealed class UITolvatRaceRewardsPoolDisplay : Component
{
    const float PopSeconds = 0.33f;

    UICounter _coinsText, _designsText;

    /// <summary>From the lowest.</summary>
    List<SceneObject> _heaps = [];

    ITolvatRaceService _race;

    void Construct(ITolvatRaceService race) => _race = race;

    public void UpdatePoolRewards(IEnumerable<int> playerTiers, bool immediate)
    {
        _race.GetRewardsForPlayerTiers(playerTiers, out var coins, out var designs);
        Show(coins, designs, immediate);
    }

    public void UpdatePoolRewardsUsingRealValues() => Show(_race.CoinsInPool, _race.DesignsInPool, immediate: false);

    static void Write(UICounter counter, BigInteger amount, bool immediate)
    {
        var text = NumberFormatter.FormatCompared(amount);
        if (immediate) counter.Show(amount, text);
        else counter.CountTo(amount, text, NumberFormatter.ComparedThreshold);
    }

    void Show(BigInteger coins, int designs, bool immediate)
    {
        Write(_coinsText, coins, immediate);
        Write(_designsText, designs, immediate);
        _race.GetFullPoolRewards(out var fullCoins, out var fullDesigns);
        // The share is capped at 1, and is 0 when a full pot is worth nothing, which also avoids a
        // division by zero. The root then bends it along a quarter circle: half a pot gives sqrt(1
        // - 0.25) = 0.87, so three heaps of four already show.
        var share = fullCoins + fullDesigns > 0 ? Math.Min((double)(coins + designs) / (double)(fullCoins + fullDesigns), 1) : 0;
        SetProgress(Math.Sqrt(1 - (share - 1) * (share - 1)), immediate);
    }

    void SetProgress(double progress, bool immediate)
    {
        foreach (var (index, heap) in _heaps.Index())
        {
            var wasShown = heap.ActiveSelf;
            heap.SetActive(progress >= (index + 1.0) / _heaps.Count);
            // Only a heap that has just appeared pops up; one that already stood there would
            // otherwise shrink to nothing and grow again at each update.
            if (immediate || wasShown || !heap.ActiveSelf) continue;
            heap.Transform.LocalScale = Vector2.Zero;
            heap.Transform.ScaleTo(1, PopSeconds).Eased(Ease.EaseOutSine).InRealTime();
        }
    }
}
