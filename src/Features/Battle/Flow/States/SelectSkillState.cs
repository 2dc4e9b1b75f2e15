using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Decks;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The choice of a card and, with luck, of one more.</summary>
public sealed class SelectSkillState(
    ILevelBehaviour level, IPanelService panels, IGameSpeedHandler speed, BattleMusic music, IMainChaptersBattleService battle,
    IMainChapterService chapters, IHeroDecksService decks, PlayerSkills skills, BattleInterstitials interstitials, GameConfig config,
    World world) : RoutineState(level)
{
    const float SecondsBeforeInterstitial = 0.3f;

    bool _isExtraSkillSelection;

    RuntimeStatsContainer Stats => battle.GetPlayerUnitWithStats().StatsContainer;

    /// <summary>An extra selection is never followed by another.</summary>
    public void SetExtraSkillSelection(bool isExtra) => _isExtraSkillSelection = isExtra;

    protected override IEnumerator Play()
    {
        speed.SetSpeedMode(SpeedMode.Other);
        battle.TriggerBattleUIVisibilityChange(true);
        music.PlayBoardAndCards();

        var heroId = battle.GetPlayerUnitWithStats().UnitDefinitionId;
        var onStart = config.PickSkillOnStartConfig;
        skills.NumberOfRerollsMade = 0;
        skills.InitializeSkillCardPicker(decks.GetSkillCardsForHeroDefinition(heroId, CardStatus.Equipped));
        skills.ForceRVTakeAll = onStart.ForceRVAvailability && onStart.MaxWave >= battle.GetWaveIndex();

        yield return Select(_isExtraSkillSelection);
        if (!_isExtraSkillSelection && world.Random.RollPercent(Stats[SA.ExtraSkillSelectChance])) yield return Select(isExtra: true);
        Exit();
    }

    IEnumerator Select(bool isExtra)
    {
        while (panels.IsPaused()) yield return null;
        var isClosed = false;
        panels.Open<RevampSelectSkillPanel>(GetSelectingSkillsData(isExtra, onClose: () => isClosed = true));
        while (!isClosed) yield return null;
    }

    SelectSkillPanelData GetSelectingSkillsData(bool isExtra, Action onClose)
    {
        var hasWonBefore = chapters.GetTopCompletedChapter() > 0;
        return new SelectSkillPanelData
        {
            BattleService = battle,
            InitialSkillSelectionData = skills.GetSkillSelectionData(),
            CanBuySkillForRewardedVideo = hasWonBefore && !skills.ForceRVTakeAll,
            CanRerollForRewardedVideo = hasWonBefore,
            IsExtraSkillSelection = isExtra,
            ChanceToGetSkillForFree = (float)Stats[SA.GetSkillCardForFreeChance] / 100,
            ChanceToPickAllSkillsWhenPickingOne = (float)Stats[SA.GetAllSkillCardsForOneChance] / 100,
            GetCurrentBalls = () => skills.ExperienceBalls,
            IsSkillAffordable = skills.IsSkillCardAffordable,
            GetSkillPrice = skills.GetSkillCardPrice,
            GetSkillActivationCount = battle.GetSkillActivationCount,
            IsRerollAffordable = skills.IsRerollAffordable,
            GetRerollCost = skills.GetRerollCost,
            RerollSkills = skills.RerollSkills,
            BuySkills = skills.BuySkills,
            OnClose = onClose,
            OnOpen = () => world.Tweens.Call(SecondsBeforeInterstitial, interstitials.TriggerCardChoiceAd).InRealTime().BoundTo(skills),
        };
    }
}
