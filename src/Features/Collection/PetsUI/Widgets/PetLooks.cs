using System.Numerics;
using Brimvale.Common.Costs;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Pets;

/// <summary>Small things that all the pets' panels ask.</summary>
static class PetLooks
{
    extension(IPetServiceItem pet)
    {
        public IPetRarityDefinition Rarity => pet.PetDefinition.GetRarityDefinition();

        public string Id => pet.PetDefinition.GetDefinitionId();

        /// <summary>Owned, and not yet in a nest.</summary>
        public bool CanBeEquipped => pet is { State: EPetState.Owned, IsEquipped: false };
    }

    extension(IPetRarityDefinition rarity)
    {
        /// <summary>The ramp of its label, in which other drawings can be shown too.</summary>
        public string Ramp => RampOf(rarity.LabelIcon);

        /// <summary>Its colour, light enough to be read on a ground of the same.</summary>
        public Color TextColor => Color.Lerp(rarity.Color, Color.White, 0.45f);
    }

    /// <summary>What follows the colon in a drawing's address.</summary>
    public static string RampOf(string sprite) => sprite[(sprite.IndexOf(':') + 1)..];

    public static UIPetDetailsPanelData DetailsOf(this IPetsService pets, IPetServiceItem pet, Action? onUpdatePetsPowerRequired) => new()
    {
        SortedOwnedPets = pets.SortPetItems(pets.OwnedPets),
        CurrentPetItem = pet,
        OnUpdatePetsPowerRequired = onUpdatePetsPowerRequired,
    };

    /// <summary>Traits are shut for a player below the pets' level who has never rolled any.</summary>
    public static bool AreLocked(this IPetsBuildService builds, IPlayerLevelService levels) =>
        !builds.HasAnyStatOnAnyPetBuild() && !levels.IsFeatureLevelReached(FeatureEnum.Pets);

    /// <summary>"3/5", with the first number in a warning colour when it is too small.</summary>
    public static string Price(BigInteger available, BigInteger required, Color unaffordable) =>
        $"{TextPainter.Paint(NumberFormatter.FormatCompared(available), available >= required ? Color.White : unaffordable)}/"
        + NumberFormatter.FormatCompared(required);

    /// <summary>Adds what is missing of a price, if anything is, to the list for the exchange.</summary>
    public static void AddShortfall(this List<IReward> missing, ICostInfo? cost, Func<long, IReward> createReward)
    {
        var shortfall = cost == null ? 0 : (long)(cost.GetRequiredAmount() - cost.GetAvailableAmount());
        if (shortfall > 0) missing.Add(createReward(shortfall));
    }
}
