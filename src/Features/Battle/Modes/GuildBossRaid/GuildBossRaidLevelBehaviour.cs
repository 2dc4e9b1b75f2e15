/*
 * Steers a fight against the guild's boss: it dresses the body that taunts between waves, supplies
 * the raid's own running, fight, win and lose states, and tells the battle service when the player
 * gives up. InitializeLevelComponents has to dress the body before the running state asks it for a
 * taunt. Leaving the battle and quitting the application both end in LoseStage, the second through
 * a subscription that OnDestroyed takes back. The installer answers requests for the main
 * chapters' service with the raid's service.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.DeckBuilding;
using Brimvale.Common.Guild;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>The root of a fight against the guild's boss, who looks in at the fifth wave and waits at the last.</summary>
public sealed class GuildBossRaidLevelBehaviour : AWaveLevelBehaviour
{
    /// <summary>
    /// Looked for anywhere in a card's definition id, with case respected, so a longer id that
    /// contains this text is left out of the cheat's gift too.
    /// </summary>
    const string CardThatHolesTheTest = "ND Defense 3";

    Template _vanishActionBehaviour;
    GuildBossRaidRunningBody _guildBossRaidRunningBody;
    IGuildBossRaidBattleService _battleService;
    IGuildBossRaidCheatsService _guildBossRaidCheatsService;
    IHeroDecksService _heroDecksService;
    /// <summary>
    /// Set by the first gift, so another pass through the starting pick doesn't hand the cards out
    /// again.
    /// </summary>
    bool _hasAllCards;

    public override string LeaveWarningKey =>
        _battleService.GetMidWaveDamagesDone() > 0 ? "raid.pause.leave.text" : "raid.pause.leave.unhurt";

    /// <summary>What the boss gets when he only looks in.</summary>
    public Template VanishActionBehaviour => _vanishActionBehaviour;

    public GuildBossRaidRunningBody RunningBody => _guildBossRaidRunningBody;

    protected override bool IsExtraPick => true;

    void Construct(IGuildBossRaidBattleService battleService, IGuildBossRaidCheatsService guildBossRaidCheatsService,
        IHeroDecksService heroDecksService) =>
        (_battleService, _guildBossRaidCheatsService, _heroDecksService) = (battleService, guildBossRaidCheatsService, heroDecksService);

    public override void LeaveBattle()
    {
        // The loss is booked before the base class begins to leave.
        _battleService.LoseStage();
        base.LeaveBattle();
    }

    public override void GotoWinStateImmediate()
    {
        if (IsWinOrLoseState) return;
        // ToArray makes a copy, so a death that changes the set of the living can't upset the
        // loop.
        foreach (var enemy in Services.Resolve<AttackablesContainer>().AliveEnemyAttackables.ToArray().Reverse()) enemy.Die(true);
        Battle.SetCurrentSubwaveProgress(1);
        // Indexes start at zero, so of 20 waves the last is 19. The index moves after the deaths,
        // which are thus handled under the wave in which the enemies stood.
        Battle.SetWaveIndex(Battle.GetStageInfo().Waves.Count - 1);
        base.GotoWinStateImmediate();
    }

    // The boss comes by the number of the wave, so waves can't be skipped.
    public override void GoToBossWave() { }

    protected override void InitializeLevelComponents()
    {
        base.InitializeLevelComponents();
        // Its chapter is the boss's level, which says nothing of the boards that the player knows.
        Services.Resolve<BallsGameplayBehaviour>().ForcesRandomLevels = true;
        // SetUnit also hides the body, which stays unseen until the first taunt.
        ChangeRunningBodyModel();
        World.Application.Quitting += GiveUp;
    }

    protected override void OnDestroyed()
    {
        World.Application.Quitting -= GiveUp;
        base.OnDestroyed();
    }

    protected override void GotoPickSkillsOnStartState()
    {
        if (_guildBossRaidCheatsService.GetFightBossImmediately() && !_hasAllCards) GiveAllHeroCards();
        base.GotoPickSkillsOnStartState();
    }

    protected override void GotoThrowBallsState()
    {
        base.GotoThrowBallsState();
        _battleService.RefreshBossInfosIfNeeded();
    }

    protected override void GotoMainMenu() => _battleService.GoToMainMenu();
    protected override ResultState CreateWinState() => Services.Create<GuildBossRaidWinState>();
    protected override ResultState CreateLoseState() => Services.Create<GuildBossRaidLoseState>();
    protected override FightState CreateFightState() => Services.Create<GuildBossRaidFightState>();
    /// <summary>
    /// The level hands itself over because the running state takes the taunting body, the vanish
    /// action and the level's lifetime from it.
    /// </summary>
    protected override RunningState CreateRunningState() =>
        Services.Create<GuildBossRaidRunningState>(this, Services.Create<GuildBossRaidUnitScaler>());

    void ChangeRunningBodyModel()
    {
        var boss = _battleService.BalancingServiceItem;
        // The clip may be null, and then the body turns down each taunt and the waves run on
        // without one.
        _guildBossRaidRunningBody.SetUnit(boss.GetDisplayableUnitDefinition(), boss.GetTransitionAnimationClip());
    }

    void GiveAllHeroCards()
    {
        _hasAllCards = true;
        // With nothing to pay, the equipped cards go through the same purchase as bought ones.
        Services.Resolve<PlayerSkills>().BuySkills(new BuySkillsData(GetHeroSkillCards(), BallsToPay: 0));
    }

    List<ISkillCardDefinition> GetHeroSkillCards() => _heroDecksService
        .GetSkillCardsForHeroDefinition(Battle.GetPlayerUnitWithStats().UnitDefinitionId, CardStatus.Equipped)
        .FindAll(card => !card.GetDefinitionId().Contains(CardThatHolesTheTest));

    // Guarded, because the saves are still to hear of the quitting.
    void GiveUp() => World.Log.Guard(_battleService.LoseStage);
}

/// <summary>Hands the game-wide service to everything in the scene.</summary>
public sealed class GuildBossRaidBattleInstaller : Installer
{
    /// <summary>
    /// The lambda runs for each request and passes on what the raid's own binding returns, so this
    /// binding creates no service itself.
    /// </summary>
    public override void InstallBindings() => Container.Bind<IMainChaptersBattleService>()
        .FromMethod(services => services.Resolve<IGuildBossRaidBattleService>()).AsTransient();
}
