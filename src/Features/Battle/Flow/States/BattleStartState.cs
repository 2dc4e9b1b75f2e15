using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Hud;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Opens the display, sets the hero up with his cards, announces the battle and lets him run in.</summary>
public sealed class BattleStartState(
    ILevelBehaviour level, IPanelService panels, IGameSpeedHandler speed, BattleMusic music, IMainChaptersBattleService battle,
    IHeroesService heroes, IHeroDecksService decks, ISkillCardService cardItems, SkillCardBehaviourHandler cards, PlayerSkills playerSkills,
    UnitSpawnerBehaviour spawner, InGameEventsContainer events) : RoutineState(level)
{
    const float RunInSeconds = 0.8f;

    public bool IsChapterLevelInProgress { get; set; }

    protected override IEnumerator Play()
    {
        panels.Open<BattlePanel>();
        music.PlayFight();
        speed.SetSpeedMode(SpeedMode.Fight);

        var hero = SpawnHero();
        PrepareCards(hero);
        if (IsChapterLevelInProgress) events.OnChapterBattleResume();
        else events.OnChapterBattleStart();

        hero.Animation.Run();
        yield return hero.Transform.MoveTo(hero.SpawnPointPosition, RunInSeconds);
        hero.Animation.Idle();
        Exit();
    }

    UnitBehaviour SpawnHero()
    {
        var player = battle.GetPlayerUnitWithStats();
        var hero = spawner.SpawnPlayerUnit(heroes.GetHeroDefinition(player.UnitDefinitionId)!.GetUnitPrefab(), player, spawnPointIndex: 0);
        hero.GetAttackable().OnDeath += fallen =>
        {
            events.OnBeforePlayerHeroDeath(fallen);
            events.OnPlayerHeroDeath(fallen);
        };
        return hero;
    }

    void PrepareCards(UnitBehaviour hero)
    {
        var heroId = hero.UnitCardWithStats.UnitDefinitionId;
        var deck = decks.GetSkillCardsForHeroDefinition(heroId, CardStatus.Equipped);
        var permaCards = heroes.GetHeroServiceItem(heroId)!.GetPerks().Where(perk => perk.IsEquipped())
            .Select(perk => perk.GetPerkDefinition()).OfType<IPermaCardDefinition>().Select(perk => perk.GetSkill()).ToList();

        cards.SetSkillCardsServiceItems(cardItems.GetMainChapterDeckSkillCardItemsDictionary(deck.Union(permaCards)));
        playerSkills.InitializeUnitBehaviour(hero);
        playerSkills.InitializeSkillCardPicker(deck);
        if (IsChapterLevelInProgress) cards.RespawnPassivesFromAcquiredCards(hero);
        else permaCards.ForEach(card => cards.ActivateWithoutParticles(hero, card));
    }
}
