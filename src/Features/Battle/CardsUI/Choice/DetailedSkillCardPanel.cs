/*
 * Fills a close-up of one card from the record it is opened with. On show it reads the pick count
 * from the battle, the name and colour from the card's rarity and the limit from the card service,
 * once, so the numbers are a snapshot. The start of a wave or sub-wave closes it, and the
 * subscription taken on show is given back when hiding starts.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Cards;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Battle.CardsUI;

public sealed record DetailedSkillCardPanelData(ISkillCardDefinition SelectedCard, int CardLevel,
    IBattleWithSkillCards BattleService) : UIPanelData;

/// <summary>One card, twice as large, with its rarity, its level and what its stars mean.</summary>
public sealed class DetailedSkillCardPanel : UIPanel<DetailedSkillCardPanelData>
{
    RevampUISkillCardItemWithStats _skillCardItemWithStats;
    Text _rarity;
    Text _level;
    Text _picks;

    InGameEventsContainer _events;
    ISkillCardService _skillCards;

    void Initialize(InGameEventsContainer events, ISkillCardService skillCards) => (_events, _skillCards) = (events, skillCards);

    public override void OnShowStart()
    {
        _events.OnWaveOrSubWaveStart += Close;
        var (card, level, battle) = (_panelData.SelectedCard, _panelData.CardLevel, _panelData.BattleService);
        var picks = battle.GetSkillActivationCount(card);
        _skillCardItemWithStats.ShowSkill(card, picks, level, BattleDeck.GetDefenseFactor(battle));
        _rarity.Key = card.GetRarityData().GetLocalizedName().Key;
        _rarity.Color = card.GetRarityData().GetColor();
        // Levels count from zero in the data and from one on the screen: level 0 reads as 1.
        _level.SetKey("cardview.level", level + 1);

        var mostPicks = _skillCards.GetServiceItem(card, level).GetMaxActivationsCount();
        _picks.SetKey(card.HasLimitedActivations() ? "cardview.picks" : "cardview.unlimited", picks, mostPicks);
    }

    protected override void OnHideStart() => _events.OnWaveOrSubWaveStart -= Close;
}
