using System.Collections;
using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>All heroes have fallen: an extra life brings them back, or the player does, or the battle is lost.</summary>
public class ReviveState : RoutineState
{
    const float SecondsBeforePanel = 0.9f;

    /// <summary>Where the panel shows its heart, in pixels.</summary>
    const float HeartAboveMiddle = 160;

    IPanelService _panels;
    UnitsContainer _units;
    IReviveForDiamondsService _reviveForDiamonds;
    Action? _exitSkipReviveTransition;

    /// <summary>No extra life is left: what follows is up to the player.</summary>
    public event Action? OnDefeated;

    /// <summary>The player has paid, and the heroes stand again.</summary>
    public event Action? OnRevivePaid;

    /// <summary>Without it only extra lives count, and the player is never asked.</summary>
    public bool OffersRevive { get; set; } = true;

    public bool IsReviveForDiamondsAvailableInGameMode { get; set; }

    bool AreAllDead => _units.AreAllUnitsDead(UnitType.Player);

    bool IsReviveOnOffer => Battle.GetReviveUsedCount() == 0
        || (IsReviveForDiamondsAvailableInGameMode && _reviveForDiamonds.IsReviveForDiamondsAvailable());

    void Construct(IPanelService panels, UnitsContainer units, IReviveForDiamondsService reviveForDiamonds) =>
        (_panels, _units, _reviveForDiamonds) = (panels, units, reviveForDiamonds);

    public void SetExitRevivedTransition(Action transition) => SetExitTransition(transition);

    public void SetExitSkipReviveTransition(Action transition) => _exitSkipReviveTransition = transition;

    public override void OnExit()
    {
        base.OnExit();
        Journey?.ShowJourneyInProgressChanged(true);
    }

    protected override IEnumerator Play()
    {
        Speed.SetSpeedMode(SpeedMode.Fight);
        var hasExtraLife = false;
        foreach (var hero in _units.PlayerUnits) hasExtraLife |= hero.GetAttackable().TryRevive();

        yield return hasExtraLife ? Wait.While(() => AreAllDead) : OfferRevive();
        if (AreAllDead) _exitSkipReviveTransition?.Invoke();
        else Exit();
    }

    IEnumerator OfferRevive()
    {
        OnDefeated?.Invoke();
        if (!OffersRevive) yield break;

        Speed.SetSpeedMode(SpeedMode.Other);
        Journey?.ShowJourneyInProgressChanged(false);
        yield return Wait.Seconds(SecondsBeforePanel);
        if (!IsReviveOnOffer) yield break;

        yield return _panels.Show<IRevivePanel>(onClose =>
            new RevivePanelData(Battle, IsReviveForDiamondsAvailableInGameMode, ReviveWithMaxHealth, onClose));
    }

    void ReviveWithMaxHealth()
    {
        Battle.SetReviveUsedCount(Battle.GetReviveUsedCount() + 1);
        foreach (var hero in _units.PlayerUnits)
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
