using Brimvale.Core.Constants;
using Brimvale.Engine;

namespace Brimvale.Testing;

public enum ECareerTrouble
{
    None,

    /// <summary>Each evening the game ends at a random moment, and is started again.</summary>
    PowerCuts,

    /// <summary>Two machines share the account and take turns: in mid-evening, and at a random moment, be it in a battle.</summary>
    TwoMachines,

    /// <summary>While the player is at one machine, another stands at home, from before the evening until after midnight.</summary>
    IdleMachine,
}

// Starting and ending the game. Whatever way it ended, the next start must find the player neither richer nor poorer.
public sealed partial class Career
{
    /// <summary>About what an evening's battles take; in some evenings nothing happens.</summary>
    const double SecondsOfBattles = 1900;

    const double SecondsAtHome = 60;

    const float SecondsAfterMidnight = 30;

    /// <summary>What a battle that was broken off is counted as, with its end after the restart.</summary>
    const double SecondsOfBrokenBattle = 6 * 60;

    double? _secondsToInterruption;
    bool _comesAtHome;
    string? _possessions;

    /// <summary>From the second evening on.</summary>
    CareerMachine? IdleMachine => _trouble == ECareerTrouble.IdleMachine ? _machines.ElementAtOrDefault(1) : null;

    void OpenGame()
    {
        if (_machine == _unheard) (_unheard, _possessions) = (null, null);
        var game = _machine.Start(Seed * 10_000 + ++_starts);
        if (_ledger.Possessions() is var found && _possessions is { } left && found != left)
            throw new InvalidOperationException($"The game was left with {left}\nand opened with {found}");
        game.BetweenFrames = CountDownToInterruption;
        game.Loaded();
    }

    void CloseGame()
    {
        if (_trouble is ECareerTrouble.TwoMachines or ECareerTrouble.IdleMachine && _machines.Count == 1)
            _machines.Add(_machine.Sibling());

        // Leaving a raid's fight pays what it has earned.
        _machine.Close(lastLook: () => _possessions = _ledger.Possessions());
        if (_trouble == ECareerTrouble.TwoMachines) _machine = _machines[(_machines.IndexOf(_machine) + 1) % _machines.Count];
    }

    void StartIdleMachine() => IdleMachine?.Start(Seed).Loaded();

    /// <summary>Whatever it does by itself when the day turns must not cost the player what he has won meanwhile.</summary>
    void LetIdleMachineSeeMidnight()
    {
        if (IdleMachine is not { IsOn: true } idle) return;
        _server.Clock.MoveTo(_server.Clock.GetUtcNow().UtcDateTime.Date.AddDays(1).AddMinutes(1));
        idle.Game.World.Run(SecondsAfterMidnight);
        if (idle.Game.Scene == ScenesNames.MAIN_MENU) ComeBackTo(idle);
        idle.Close();
    }

    /// <summary>Whoever then sits down at it goes on from what was won at the other.</summary>
    void ComeBackTo(CareerMachine idle)
    {
        var application = idle.Game.World.Application;
        application.SetFocused(false);
        idle.Game.World.Run(1);
        application.SetFocused(true);
        idle.Game.World.Run(SecondsAfterMidnight);
        idle.Game.ArriveAt(ScenesNames.MAIN_MENU);

        (_machine, var other) = (idle, _machine);
        if (_ledger.Possessions() is var found && found != _possessions)
            throw new InvalidOperationException($"The game was left with {_possessions}\nand an idle machine went on with {found}");
        _machine = other;
    }

    void ChangeMachine()
    {
        CloseGame();
        OpenGame();
    }

    /// <param name="play">Begun again, it goes on where it was broken off.</param>
    void PlayThrough(Action play)
    {
        try
        {
            play();
        }
        catch (Interruption)
        {
            if (Game.Scene == ScenesNames.BATTLE) _secondsLeft -= SecondsOfBrokenBattle;
            else if (Game.Scene != ScenesNames.MAIN_MENU) _contestSecondsLeft -= SecondsOfBrokenBattle;
            if (_trouble == ECareerTrouble.TwoMachines) CloseGame();
            else CutPower();
            OpenGame();
            play();
        }
    }

    void CutPower()
    {
        _machine.AwaitSaves();
        _possessions = _ledger.Possessions();
        _machine.Kill();
    }

    // Most can go wrong at home, where one thing is paid after another, and little time is spent.
    double NewInterruption()
    {
        _comesAtHome = _random.Next(2) == 0;
        return _random.Value() * (_comesAtHome ? SecondsAtHome : SecondsOfBattles);
    }

    void CountDownToInterruption()
    {
        if (_secondsToInterruption == null || (_comesAtHome && Game.Scene != ScenesNames.MAIN_MENU)) return;
        _secondsToInterruption -= Game.World.Clock.RealDeltaTime;
        if (_secondsToInterruption > 0) return;
        _secondsToInterruption = null;
        throw new Interruption();
    }

    sealed class Interruption : Exception;
}
