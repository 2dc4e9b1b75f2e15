/*
 * Runs the amount display first, then looks the pet up by the reward's id and fills in its icon,
 * name and rarity.
 */
using Brimvale.Common.Pets;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Copies of one pet: its figure before its rarity, with those of the other parts that the template has.</summary>
public sealed class UISpecificPetCopyRewardDisplay : UIAmountRewardDisplay
{
    Image _petIconImage;
    Image? _petRarityBackImage;
    Text? _petNameText;
    Text? _petRarityText;
    IPetsService _petsService;

    void Initialize(IPetsService petsService) => _petsService = petsService;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // A reward of another kind asks the service for a null id. Whenever no definition comes
        // back, what the base has shown stays.
        if (_petsService.GetPetServiceItem((rewardInfo as ISpecificPetCopyRewardInfo)?.GetPetId())?.PetDefinition is not { } pet) return;

        var rarity = pet.GetRarityDefinition();
        _petIconImage.Sprite = pet.GetIcon();
        // Only the icon is required of the template; each of the other parts is skipped if it is
        // absent.
        _petRarityBackImage?.Sprite = rarity.TileBackground;
        _petNameText?.Key = pet.GetNameKey();
        _petRarityText?.Key = rarity.Name.Key;
        _petRarityText?.Color = rarity.Color;
    }
}
