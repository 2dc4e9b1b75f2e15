using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Shop;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Shop;

/// <summary>Says in its text which of a shelf's goods are of no use to the player now, so that nobody buys them by mistake.</summary>
public sealed class UIShelfWarning : Component
{
    /// <summary>What the goods are spent on.</summary>
    FeatureEnum _feature;

    Text _text;
    string _fromLevelKey = "", _notYetKey = "", _noMoreUseKey = "";

    /// <summary>The key of a text whose {0} names some of the goods.</summary>
    string _noMoreUseOfKey = "";

    IPlayerLevelService _levels;
    ITutorialService _tutorial;
    ILocalizationService _localization;
    IJokerPacksShopService _jokers;
    ISkeletonKeysShopService _charmKeys;
    ISGearTokensShopService _sGearTokens;

    void Construct(IPlayerLevelService levels, ITutorialService tutorial, ILocalizationService localization,
        IJokerPacksShopService jokers, ISkeletonKeysShopService charmKeys, ISGearTokensShopService sGearTokens)
    {
        (_levels, _tutorial, _localization) = (levels, tutorial, localization);
        (_jokers, _charmKeys, _sGearTokens) = (jokers, charmKeys, sGearTokens);
    }

    // The armoury opens after so many matches of the league, not at a level.
    bool HasUnlocked => _feature == FeatureEnum.Armory ? _tutorial.GetPantheonArmoryCompleted() : _levels.HasUnlocked(_feature);

    IReadOnlyList<(IStorePack Pack, IReadOnlyList<IReward> Goods)> Shelf => _feature switch
    {
        FeatureEnum.Jokers => [.. _jokers.JokerPacksShopServiceItems.Select(pack => (pack, pack.GetRewards()))],
        FeatureEnum.Armory => [.. _charmKeys.SkeletonKeysShopServiceItems.Select(pack => (pack, pack.GetRewards()))],
        FeatureEnum.SGear => [.. _sGearTokens.SGearTokensShopServiceItems.Select(pack => (pack, pack.GetRewards()))],
        _ => [],
    };

    protected override void OnEnabled()
    {
        var isUnlocked = HasUnlocked;
        var shelf = Shelf;
        var useless = isUnlocked ? shelf.Where(entry => entry.Goods.Any(reward => !reward.IsOfUse())).ToList() : [];
        _text.Object.SetActive(!isUnlocked || useless.Count > 0);
        if (!isUnlocked) WarnOfTheFuture();
        else if (useless.Count == shelf.Count) _text.SetKey(_noMoreUseKey);
        else _text.SetKey(_noMoreUseOfKey, string.Join(", ", useless.Select(entry => NameOf(entry.Pack))));
    }

    void WarnOfTheFuture()
    {
        var comesWithALevel = _levels.GetFeatureUnlockLevel(_feature) >= 0 && !_levels.IsFeatureLevelReached(_feature);
        _text.SetKey(comesWithALevel ? _fromLevelKey : _notYetKey, _levels.GetFeatureUnlockLevel(_feature) + 1);
    }

    string NameOf(IStorePack pack) => _localization.GetTranslation(pack.ProductDefinition.GetName().Key);
}
