using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>All heroes have fallen: an extra life brings them back, or the player does, or the battle is lost.</summary>
public sealed class ReviveState(
    ILevelBehaviour level, IPanelService panels, IGameSpeedHandler speed, IMainChaptersBattleService battle, UnitsContainer units,
    IReviveForDiamondsService reviveForDiamonds) : RoutineState(level)
{
    const float SecondsBeforePanel = 0.9f;

    /// <summary>Where the panel shows its heart, in pixels.</summary>
    const float HeartAboveMiddle = 160;

    Action? _exitSkipReviveTransition;

    /// <summary>No extra life is left: what follows is up to the player.</summary>
    public event Action? OnDefeated;

    /// <summary>The player has paid, and the heroes stand again.</summary>
    public event Action? OnRevivePaid;

    public bool IsReviveForDiamondsAvailableInGameMode { get; set; }

    bool AreAllDead => units.AreAllUnitsDead(UnitType.Player);

    bool IsReviveOnOffer => battle.GetReviveUsedCount() == 0
        || (IsReviveForDiamondsAvailableInGameMode && reviveForDiamonds.IsReviveForDiamondsAvailable());

    public void SetExitRevivedTransition(Action transition) => SetExitTransition(transition);

    public void SetExitSkipReviveTransition(Action transition) => _exitSkipReviveTransition = transition;

    protected override IEnumerator Play()
    {
        speed.SetSpeedMode(SpeedMode.Fight);
        var hasExtraLife = false;
        foreach (var hero in units.PlayerUnits) hasExtraLife |= hero.GetAttackable().TryRevive();

        yield return hasExtraLife ? Wait.While(() => AreAllDead) : OfferRevive();
        if (AreAllDead) _exitSkipReviveTransition?.Invoke();
        else Exit();
    }

    IEnumerator OfferRevive()
    {
        OnDefeated?.Invoke();
        speed.SetSpeedMode(SpeedMode.Other);
        yield return Wait.Seconds(SecondsBeforePanel);
        if (!IsReviveOnOffer) yield break;

        yield return panels.Show<IRevivePanel>(onClose =>
            new RevivePanelData(battle, IsReviveForDiamondsAvailableInGameMode, ReviveWithMaxHealth, onClose));
    }

    void ReviveWithMaxHealth()
    {
        battle.SetReviveUsedCount(battle.GetReviveUsedCount() + 1);
        foreach (var hero in units.PlayerUnits)
        {
            hero.GetAttackable().ReviveWithMaxHealth();
            SendHeartTo(hero);
        }

        OnRevivePaid?.Invoke();
    }

    static void SendHeartTo(UnitBehaviour hero)
    {
        var world = hero.World;
        var panelsHeart = world.Camera.ScreenToWorld(world.Screen.Size / 2 - new Vector2(0, HeartAboveMiddle));
        world.Effects.Play("revive-heart", panelsHeart).FlyTo(hero.GetPointOnBody(new Vector2(0, 0.7f))).InRealTime();
    }
}
