using Brimvale.Common.CardUpgrades;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Shop;

/// <summary>Says in its text that a shelf's goods are of no use to the player now, so that nobody buys them by mistake.</summary>
public sealed class UIShelfWarning : Component
{
    /// <summary>What the goods are spent on.</summary>
    FeatureEnum _feature;

    Text _text;
    string _fromLevelKey = "", _notYetKey = "", _cardsCompleteKey = "";

    IPlayerLevelService _levels;
    ITutorialService _tutorial;
    ICardUpgradeService _cards;

    void Construct(IPlayerLevelService levels, ITutorialService tutorial, ICardUpgradeService cards) =>
        (_levels, _tutorial, _cards) = (levels, tutorial, cards);

    // The armoury opens after so many matches of the league, not at a level.
    bool HasUnlocked => _feature == FeatureEnum.Armory ? _tutorial.GetPantheonArmoryCompleted() : _levels.HasUnlocked(_feature);

    protected override void OnEnabled()
    {
        var cardsComplete = _feature == FeatureEnum.Jokers && HasUnlocked && _cards.NoMoreCardsToDrop();
        _text.Object.SetActive(!HasUnlocked || cardsComplete);
        var comesWithALevel = _levels.GetFeatureUnlockLevel(_feature) >= 0 && !_levels.IsFeatureLevelReached(_feature);
        _text.SetKey(cardsComplete ? _cardsCompleteKey : comesWithALevel ? _fromLevelKey : _notYetKey,
            _levels.GetFeatureUnlockLevel(_feature) + 1);
    }
}
