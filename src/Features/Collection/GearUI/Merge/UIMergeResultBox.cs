/*
 * Words the outcome of a merge in two texts: a main one for the message or for name and top level,
 * and a second for a bonus line gained. Fixed messages go through ShowMessage, which hides the
 * second text, while a regular result fills both from the first pick and the rarity it will reach.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>Says what the merge will give.</summary>
public sealed class UIMergeResultBox : Component
{
    Text _text, _newLineText;
    Color _oldValueColor = Palette.Gold, _newValueColor = Palette.Growth;
    ILocalizationService _localizationService;

    void Construct(ILocalizationService texts) => _localizationService = texts;

    public void ShowStartMessage() => ShowMessage("gear.merge.start");

    public void ShowSGradeResultDescription() => ShowMessage("gear.merge.sResult");

    public void ShowRegularItemResultDescription(IGearServiceItem firstItem, IGearRarityDefinition resultRarity)
    {
        var rarity = TextPainter.Paint(_localizationService.GetTranslation(resultRarity.Name), resultRarity.Color);
        // The painted rarity and the piece's name go into one translated phrase, so the
        // translation decides their order.
        var name =
            _localizationService.GetTranslation("gear.merge.piece", rarity, _localizationService.GetTranslation(firstItem.Definition.Name));
        var maxLevel = _localizationService.GetTranslation("gear.topLevel");
        _text.Value = $"<size=120%>{name}</size>\n{GenerateValueChangeLine(maxLevel, firstItem.GetMaxLevel(), resultRarity.MaxLevel)}";

        // Only the bonus belonging to exactly the new rarity is gained by this merge. If the piece
        // has none there, the line is hidden.
        var gained = firstItem.RarityBonusInfos.FirstOrDefault(bonus => bonus.RarityDefinition.Rarity == resultRarity.Rarity);
        _newLineText.Object.SetActive(gained != null);
        if (gained != null) _newLineText.SetKey("gear.merge.newLine", gained.GenerateDescription(_localizationService));
    }

    /// <summary>
    /// A top level going from 20 to 30 reads as the label, 20 in the old colour, the arrow and 30
    /// in the new colour.
    /// </summary>
    string GenerateValueChangeLine(string label, int oldValue, int newValue) =>
        $"{label}: {TextPainter.Paint($"{oldValue}", _oldValueColor)} <icon=gear-arrow> {TextPainter.Paint($"{newValue}", _newValueColor)}";

    public void ShowMessage(string? key)
    {
        _text.Key = key;
        _newLineText.Object.SetActive(false);
    }
}
