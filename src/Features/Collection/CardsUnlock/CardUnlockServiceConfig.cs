using Brimvale.Common.CardUpgrades;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.CardsUnlock;

/// <summary>What unlocks which card; a card without a rule is there from the start.</summary>
public sealed class CardUnlockServiceConfig : Definition
{
    List<CardUnlockConfig> _cardUnlocks = [];

    /// <summary>Take their place under the new-deck rules; without them, the same rules serve.</summary>
    List<CardUnlockConfig>? _cardUnlocksNewDecks;

    public IReadOnlyList<CardUnlockConfig> GetCardUnlocks(bool newDecks) => (newDecks ? _cardUnlocksNewDecks : null) ?? _cardUnlocks;

    protected override void OnLoaded()
    {
        if (_cardUnlocks.Concat(_cardUnlocksNewDecks ?? []).Any(rule => rule.Card == null))
            throw new InvalidDataException("an unlock rule needs its Card");
    }
}

public sealed class CardUnlockConfig
{
    public SkillBase Card;
    public CardUnlockType UnlockType;

    /// <summary>The chapter, from 1; or the player level that has to be passed.</summary>
    public int Parameter;
}
