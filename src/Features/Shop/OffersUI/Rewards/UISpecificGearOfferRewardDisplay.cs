using Brimvale.Common.Gear;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Offers;

/// <summary>A piece of gear as a row of a popup, with its bonuses and a button to its description.</summary>
public sealed class UISpecificGearOfferRewardDisplay : AOfferGearDisplay
{
    Text _descriptionText;
    UIGearItemVisual _icon;
    SGradeGearVisualsConfig _sGradeGearVisualsConfig;
    PanelPrewarm _panelPrewarm;
    IPanelService _panelService;
    IGearItemInfo _gearItemInfo;

    void Construct(IPanelService panels) => _panelService = panels;

    public override void Display(IRewardInfo rewardInfo)
    {
        var item = _gearItemInfo = PreviewOf(rewardInfo);
        var grade = rewardInfo is ISpecificGearRewardInfo
            ? GetColorizedRarityString(item.RarityDefinition)
            : _localizationService.GetTranslation(_sGradeGearVisualsConfig.SGradeName);
        _nameText?.Value = $"{grade}<br>{_localizationService.GetTranslation(item.Definition.Name)}";
        _descriptionText.Value = string.Join("<br>", item.RarityBonusInfos.Select(Describe));
        _icon.ShowItemPreview(item.Definition, item.RarityDefinition);
    }

    // What the piece only gains at a higher rarity is pale, so that nobody thinks they are buying it.
    string Describe(IGearRarityBonusInfo bonus)
    {
        var mark = bonus.IsSGrade ? TextPainter.Paint("(S) ", _sGradeGearVisualsConfig.Color) : "";
        var words = bonus.GenerateDescription(_localizationService);
        var bullet = TextPainter.Paint(bonus.IsUnlocked ? "•" : "<icon=lock>", bonus.RarityDefinition.Color);
        return $"{bullet} {mark}{(bonus.IsUnlocked ? words : TextPainter.Paint(words, Palette.IndigoLight))}";
    }

    void BUTTON_ShowGearInfo() => _panelService
        .OpenAsync<IGearDescriptionPanel>(_panelPrewarm.PanelReference, container: null, new GearDescriptionPanelData(_gearItemInfo))
        .LogFailure();
}
