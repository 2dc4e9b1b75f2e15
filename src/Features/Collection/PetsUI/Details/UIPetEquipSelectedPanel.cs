/*
 * Keeps a pet marked in the pets service as the one to equip for as long as the panel is open, and
 * shows it with the request to choose. Opening sets the mark and hiding clears it. The panel
 * closes itself when the list of pets or this pet's equipped state changes.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pets;

/// <summary>All nests are full: holds a pet ready until the player has clicked the nest that it should take.</summary>
public sealed class UIPetEquipSelectedPanel : UIPanel<UIPetEquipSelectedPanelData>, IUIPetEquipSelectedPanel
{
    Image _petIconImage;
    Image _petRarityBackground;
    Text _petNameText;
    Text _petLevelText;
    Text _requestText;
    StringWithTranslation _petLevelString = "pets.level";
    StringWithTranslation _requestString = "pets.slot.choose";
    IPetsService _pets;
    ILocalizationService _texts;

    IPetServiceItem Pet => _panelData.SelectedPetItem;

    void Construct(IPetsService pets, ILocalizationService texts) => (_pets, _texts) = (pets, texts);

    public override void OnShowStart()
    {
        _pets.SetSelectedPetForEquip(Pet);
        _pets.OnPetsListChanged += Close;
        Pet.OnEquippedStateChanged += Close;
        _petIconImage.Sprite = Pet.PetDefinition.GetIcon();
        _petRarityBackground.Sprite = Pet.Rarity.TileBackground;
        _petNameText.Key = Pet.PetDefinition.GetNameKey();
        _petLevelText.SetKey(_petLevelString.Key, Pet.Level);
        // Translated here because the name is an argument inside another text, while the name
        // label takes the key itself.
        _requestText.SetKey(_requestString.Key, _texts.GetTranslation(Pet.PetDefinition.GetNameKey()));
    }

    protected override void OnHideStart()
    {
        _pets.OnPetsListChanged -= Close;
        // Pet reads the panel data at each use, so the data must still hold the pet that the
        // handler was added to.
        Pet.OnEquippedStateChanged -= Close;
        _pets.SetSelectedPetForEquip(null);
    }
}
