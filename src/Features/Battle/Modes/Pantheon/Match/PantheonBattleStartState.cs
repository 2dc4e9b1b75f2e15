/*
 * Starts both lanes, waits until each has reported its hero, then sets the strength of the enemies
 * and leaves the state. OnEnter subscribes and starts the lanes, OnLaneStarted counts the reports,
 * and the second one triggers the rest. In the tutorial match the opponent's stats are changed
 * before the powers are computed, so the enemies are measured against the weakened hero. The
 * computed powers are also written to the cheats service.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Cheats;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Brings both heroes in, and makes the enemies of both as strong as the two are on average.</summary>
public sealed class PantheonBattleStartState(IPantheonBattleLevelBehaviour battle, IPantheonService league, IPantheonBattleConfig config,
    IMusicService music, AudioHolder sounds, ITutorialService tutorial, IDifficultySettingsService difficulty, INetPowerService netPower,
    IPantheonBotNetPowerRequestFactory requests, IPantheonHeroBalanceProvider balance, IPantheonCheatsService cheats, IRandom random)
    : PantheonMatchState(battle)
{
    /// <summary>
    /// The floor for the computed average, so that two very weak heroes still meet enemies of some
    /// strength.
    /// </summary>
    const float LeastEnemiesPower = 100;

    /// <summary>What the first opponent has of the player's health and defence.</summary>
    const float FirstOpponentsShare = 0.5f;

    int _laneBattlesStartedCount;

    public override void OnEnter()
    {
        Battle.UpdateBattleAreaVisibility(EBattleAreaVisibility.BestVisibility);
        music.PlayMusicAsync(sounds.FightMusic).LogFailure();
        music.PauseMusic(false);

        // Drawn once and given to both lanes, so that the two sides start at the same position.
        var x = random.Range(config.MinEnvironmentPositionForInPlaceMode, 0);
        // Subscribed before the lanes are started, so that a lane which reports at once is still
        // counted.
        Player.OnBattleStarted += OnLaneStarted;
        Opponent.OnBattleStarted += OnLaneStarted;
        Player.StartBattle(league.GetPlayerHeroDefinition() ?? throw NoHero(), x);
        Opponent.StartBattle(league.GetOpponentHeroDefinition() ?? throw NoHero(), x);

        static InvalidOperationException NoHero() => new("No hero has been chosen for this match.");
    }

    public override void OnExit()
    {
        // Cleared so that entering the state again would wait for two reports, not add to the old
        // count.
        _laneBattlesStartedCount = 0;
        Player.OnBattleStarted -= OnLaneStarted;
        Opponent.OnBattleStarted -= OnLaneStarted;
    }

    void OnLaneStarted()
    {
        // The steps below read the stats of both heroes, so the first report only counts.
        if (++_laneBattlesStartedCount < 2) return;

        if (!tutorial.GetPantheonGameplayCompleted()) WeakenFirstOpponent();
        InitializeEnemiesPower();
        Exit();
    }

    /// <summary>
    /// Sets the opponent's base values from the player's: with a base health of 200 the modifier
    /// carries 100, while the attack is passed on in full.
    /// </summary>
    void WeakenFirstOpponent()
    {
        Copy(SA.Attack, 1);
        Copy(SA.Health, FirstOpponentsShare);
        Copy(SA.Defense, FirstOpponentsShare);

        void Copy(StatAttribute attribute, float share) => Opponent.PlayerBehavior.Stats.AddModifier(attribute,
            Player.PlayerBehavior.Stats.GetStat(attribute).BaseValue * share, StatModType.ChangeBaseValue);
    }

    void InitializeEnemiesPower()
    {
        var (player, opponent) = (Player.PlayerBehavior, Opponent.PlayerBehavior);
        cheats.PlayerNetPower = league.UseNetPower ? ComputePlayerNetPower() : BigFloat.Zero;
        cheats.BotNetPower = league.UseNetPower ? ComputeBotNetPower() : BigFloat.Zero;
        // Computed in either mode, though the average uses these figures only when net power is
        // off.
        cheats.PlayerOldPower = difficulty.GetScalableStats(player.Stats).GetPower();
        cheats.BotOldPower = difficulty.GetScalableStats(opponent.Stats).GetPower();

        var sum = league.UseNetPower ? cheats.PlayerNetPower + cheats.BotNetPower : cheats.PlayerOldPower + cheats.BotOldPower;
        // Powers of 800 and 1200 average 1000; an initial multiplier of 0.5 makes that 500. A
        // result below 100 is raised to 100.
        var average = BigFloat.Max(sum / 2 * league.EnemyPowerMultiplierInitial, LeastEnemiesPower);
        // A negative value means that the cheat is not set. Zero counts as set, and the cheat may
        // go below the floor.
        if (league.CheatHeroesAverageInitialPower >= 0) average = league.CheatHeroesAverageInitialPower;

        // Both lanes get the same figure, so neither side's own hero makes its enemies easier or
        // harder than the other's.
        Player.InitializeEnemiesPower(average);
        Opponent.InitializeEnemiesPower(average);
        // Each lane receives the other's hero and the other lane.
        Player.InitializeOpponent(opponent, Opponent);
        Opponent.InitializeOpponent(player, Player);
    }

    /// <summary>
    /// The player's power is worked out with the player's save and the hero's balance coefficient.
    /// </summary>
    BigFloat ComputePlayerNetPower()
    {
        var hero = Player.PlayerBehavior.UnitCardWithStats;
        return netPower.GetNetPowerUsingPlayerSave(hero.StatsContainer, EStatsValueType.CurrentValue, hero.UnitDefinitionId,
            EHeroCoefficientSet.None, balance.GetHeroBalanceCoefficient(hero.UnitDefinitionId));
    }

    /// <summary>
    /// The bot's power comes from a request built of its own stats and hero id, not from the
    /// player's save.
    /// </summary>
    BigFloat ComputeBotNetPower()
    {
        var hero = Opponent.PlayerBehavior.UnitCardWithStats;
        return netPower.GetNetPowerFromRequest(requests.BuildBotRequest(hero.StatsContainer, hero.UnitDefinitionId));
    }
}
