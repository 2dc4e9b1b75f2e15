using Brimvale.Common.Cheats;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

// What developers can do with an offer.
public sealed partial class PantheonLaneSelectSkillPanel
{
    SceneObject _cheatButtons;

    /// <summary>Holds a part of the id or name of a card to pick.</summary>
    UITextField _cheatCard;

    ICheatsService? _cheats;
    ILocalizationService _localization;

    void Construct(ILocalizationService localization, ICheatsService? cheats = null) => (_localization, _cheats) = (localization, cheats);

    /// <summary>Takes any card that can act now, and pays nothing.</summary>
    void BUTTON_CheatPickSelectedSkill()
    {
        if (!CanChoose || _cheats is not { CheatsAllowed: true }) return;
        if (_panelData.InitialSkillSelectionData.AllAvailableSkills.FirstOrDefault(IsMeant) is not { } card) return;

        _isSkillSelectionFinished = true;
        StopCountdown();
        var purchase = new BuySkillsData([card], 0);
        _panelData.CacheSelectedForPurchaseSkills(purchase);
        _panelData.BuySkills(purchase);
        Close();
    }

    void TestSkillProbability() => UICheatSkillPicker.TestSkillProbability(() => _panelData.RerollSkills(true), World.Log);

    bool IsMeant(ISkillCardDefinition card) => _cheatCard.Value is { Length: > 0 } words
        && (card.GetDefinitionId().Contains(words, StringComparison.OrdinalIgnoreCase)
            || card.GetName(_localization).Contains(words, StringComparison.OrdinalIgnoreCase));
}
