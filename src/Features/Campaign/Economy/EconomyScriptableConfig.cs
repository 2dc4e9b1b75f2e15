using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Economy;

public sealed class EconomyScriptableConfig : Definition
{
    /// <summary>In balls, for the first rerolls of a choice; each later one costs <see cref="RerollIncrease"/> more.</summary>
    public List<int> RerollInitialCosts = [];

    public int RerollIncrease;

    /// <summary>What each level multiplies a hero's power by.</summary>
    public float HeroPowerPerLevel = 1.2f;

    /// <summary>A hero whose attack is below this share of a chapter's power gets an easier start.</summary>
    public float DifficultyLerpMinRatio = 0.23f;

    public float XerpV6DifficultyLerpMinRatio = 0.25f;

    /// <summary>The share of full strength at which a chapter's first wave starts.</summary>
    public float DifficultyLerpPowerDecrease = 0.68f;

    public List<int> HeroTreePerksPricePerLevel = [];
    public int RevampCoinsPerDiamondNumerator = 208333;
    public int RevampCoinsPerDiamondDenominator = 10000;

    protected override void OnLoaded()
    {
        if (RerollInitialCosts.Count == 0) throw new InvalidDataException("RerollInitialCosts needs at least one price");
        if (HeroTreePerksPricePerLevel.Count == 0) throw new InvalidDataException("HeroTreePerksPricePerLevel needs at least one price");
    }
}
