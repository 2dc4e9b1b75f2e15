namespace Brimvale.Common.SkillCards;

public enum CardModifierType { PriceFlatAdd, PriceX100PercentAdd, ActivationAdd, HealPercentAdd }

/// <summary>From that star on, the card's modifier of that type grows by the value.</summary>
public sealed class CardUpgradeModifierLevel
{
    public int StarLevel;
    public CardModifierType Type;
    public int Value;
}
