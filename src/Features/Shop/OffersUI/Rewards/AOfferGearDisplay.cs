/*
 * Gives widgets for gear rewards their lookups: an item preview, a rarity, a slot's translated
 * name, a coloured rarity name and a sprite name. Definitions come from the gear service and texts
 * from localization, both of which Initialize must have supplied first. The searches use First, so
 * a reward that refers to an unknown definition throws instead of showing an empty cell.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Offers;

/// <summary>What the offers' widgets for gear look up.</summary>
public abstract class AOfferGearDisplay : UIRewardDisplayItemBase
{
    /// <summary>Violet and blue as they are can hardly be read on a row's dark plate.</summary>
    const float NameLightening = 0.4f;

    protected IGearService _gearService;
    protected ILocalizationService _localizationService;

    void Initialize(IGearService gear, ILocalizationService localization) => (_gearService, _localizationService) = (gear, localization);

    /// <summary>
    /// Regular gear is matched by two ids, item and rarity, and S-grade gear by its item id alone.
    /// Random gear has no definite item to preview and ends in the exception, so callers must sort
    /// it out beforehand.
    /// </summary>
    protected IGearItemInfo PreviewOf(IRewardInfo reward) => reward switch
    {
        ISpecificGearRewardInfo piece => _gearService.CreateRegularItemPreview(
            _gearService.RegularGearDefinitions.First(gear => gear.GetDefinitionId() == piece.GetGearDefinitionId()),
            _gearService.AllRarityDefinitions.First(rarity => rarity.GetDefinitionId() == piece.GetGearRarityDefinitionId())),
        ISpecificSGradeGearRewardInfo piece => _gearService.CreateSGradePreview(
            _gearService.SGradeGearDefinitions.First(gear => gear.GetDefinitionId() == piece.DefinitionId)),
        _ => throw new ArgumentException($"A {reward.GetRewardType()} is no piece of gear."),
    };

    /// <summary>
    /// Matches by rarity value and not by definition id, since that is what a random reward
    /// carries.
    /// </summary>
    protected IGearRarityDefinition RarityOf(IRandomGearWithRarityRewardInfo reward) =>
        _gearService.AllRarityDefinitions.First(rarity => rarity.Rarity == reward.GetRarity());

    protected string NameOf(GearSlotType slotType) =>
        _localizationService.GetTranslation(_gearService.AllSlotDefinitions.First(slot => slot.GetSlotType() == slotType).GetSlotName());

    /// <summary>
    /// Moves each channel 40 per cent of the way to white: 0.5 becomes 0.7. The name is translated
    /// before it is painted.
    /// </summary>
    protected string GetColorizedRarityString(IGearRarityDefinition rarity) =>
        TextPainter.Paint(_localizationService.GetTranslation(rarity.Name), Color.Lerp(rarity.Color, Color.White, NameLightening));

    /// <summary>
    /// Built from the enum member's name, so renaming a member changes the sprite that is looked
    /// up. Invariant lower case keeps the result the same in every culture.
    /// </summary>
    protected static string GetSlotSprite(GearSlotType slotType) => $"gear-slot-{slotType.ToString().ToLowerInvariant()}";
}
