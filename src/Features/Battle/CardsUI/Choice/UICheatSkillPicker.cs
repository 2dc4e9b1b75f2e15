/*
 * Lets a developer open a sheet with a button for each card passed to Offer, and hands the chosen
 * one to the callback. Offer runs with each new offer of the panel and folds the sheet, whose
 * buttons are built afresh whenever it is toggled. Apart from that, a static method samples
 * rerolls and logs how often each card turns up.
 */
using System.Globalization;
using Brimvale.Common.Cheats;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.CardsUI;

/// <summary>For developers, over an offer of cards: any card that the hero could be dealt, for nothing.</summary>
public sealed class UICheatSkillPicker : Component
{
    const int CountedOffers = 10_000;

    SceneObject _button;
    SceneObject _sheet;
    SceneObject _entries;
    Text _videosTaken;
    Template<UIButton> _entry;

    IInstantiator _instantiator;
    ILocalizationService _localization;
    ICheatsService? _cheats;
    IReadOnlyList<ISkillCardDefinition> _cards = [];
    Action<ISkillCardDefinition> _pick;

    void Construct(IInstantiator instantiator, ILocalizationService localization, ICheatsService? cheats = null) =>
        (_instantiator, _localization, _cheats) = (instantiator, localization, cheats);

    /// <summary>Logs how often each card would be offered now. The offers leave the traces that any reroll leaves.</summary>
    public static void TestSkillProbability(Func<SkillSelectionData> reroll, ILog log)
    {
        var counts = Enumerable.Range(0, CountedOffers).SelectMany(_ => reroll().Skills)
            .CountBy(card => card.GetDefinitionId()).OrderByDescending(card => card.Value);
        // The chain is lazy, so the rerolls run when this loop starts. The figure is hits per
        // hundred offers: 2,500 hits give 25%, and with three cards in each offer the lines add up
        // to 300%.
        foreach (var (id, count) in counts) log.Info(string.Create(CultureInfo.InvariantCulture, $"{id}: {count * 100f / CountedOffers}%"));
    }

    public void Offer(IReadOnlyList<ISkillCardDefinition> cards, string videosTaken, Action<ISkillCardDefinition> pick)
    {
        (_cards, _pick) = (cards, pick);
        _videosTaken.Value = videosTaken;
        _sheet.SetActive(false);
        // Without a cheats service, or with cheats not allowed, the button stays hidden.
        _button.SetActive(_cheats is { CheatsAllowed: true });
    }

    void BUTTON_ShowCards()
    {
        _sheet.SetActive(!_sheet.ActiveSelf);
        foreach (var old in _entries.Children.ToList()) old.Destroy();
        foreach (var card in _cards)
        {
            var button = _instantiator.Instantiate(_entry, _entries);
            button.Value = Text.Escape(card.GetName(_localization));
            button.Click += () => _pick(card);
        }
    }
}
