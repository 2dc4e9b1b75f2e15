/*
 * Lays out a currency offer: it looks up the visual set for the offer type, paints the popup,
 * places the picture with its optional overlay, and fills the reward cells. One reward may yield
 * several cells, since the splitter's lists are joined into one.
 */
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Offers;

/// <summary>The popup for diamonds and tokens, which may show a heap as several stacks.</summary>
public sealed class UICurrencyOfferDescriptionPanel : AUIPaletteOfferPanel, ICurrencyOfferDescriptionPanel
{
    SceneObject _offerContentOverlay, _rewardsContainer;
    List<CurrencyOfferTopVisualSet> _topVisualSets = [];
    List<RewardVisualStackRule> _rewardVisualStackRules = [];

    protected override void UpdateLayout()
    {
        var set = OfferTemplate.Find(_topVisualSets, OfferType);
        // Has to come before the cells are spawned, because CellColor reads the palette stored
        // here. Without a set or a palette the cells are white.
        Paint(set?.OfferColorSchemeOverride);
        SpawnOfferVisuals(set);
        SpawnOfferRewards(_rewardsContainer, _panelData.GetRewards().SelectMany(Stacks), CellColor);
    }

    List<IRewardInfo> Stacks(IReward reward) =>
        OfferRewardVisualStackSplitter.BuildDisplayRewards(reward, _rewardVisualStackRules, nameof(UICurrencyOfferDescriptionPanel), Log);

    void SpawnOfferVisuals(CurrencyOfferTopVisualSet? set)
    {
        // Both containers are emptied before the check, so a missing picture leaves them bare
        // instead of showing the previous offer's. The rewards are still spawned afterwards.
        _offerContent.DestroyChildren();
        _offerContentOverlay.DestroyChildren();
        if (set?.Prefab == null)
        {
            Log.Error($"Currency offer top visual prefab not found for offer type {OfferType}");
            return;
        }

        _instantiator.Instantiate(set.Prefab, _offerContent);
        if (set.OverlayTopVisualPrefab is { } overlay) _instantiator.Instantiate(overlay, _offerContentOverlay);
    }
}

public sealed class CurrencyOfferTopVisualSet : OfferTemplate
{
    /// <summary>Stands in front of the picture, and is not cut off by its frame.</summary>
    public Template? OverlayTopVisualPrefab;

    /// <summary>
    /// When null, the popup keeps the colours it has.
    /// </summary>
    public OfferColorSchemeConfigRevamp? OfferColorSchemeOverride;
}
