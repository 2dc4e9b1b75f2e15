/*
 * Keeps the count in a field and copies each change to a stat and to the counters. Initialize
 * reads the stat back and must run before any change; all changes go through SetStacks, which
 * keeps the count from falling below zero.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>The sand that Rickie holds. It is a stat too, and so outlasts waves and saves.</summary>
public sealed class RickieSandStacksBehaviour : Component
{
    RickieSandStacksUI? _sandStacksUI;

    UnitBehaviour _unit;
    int _currentStacks;

    public void Initialize(UnitBehaviour unit, RickieSandJugUI sandJugUI)
    {
        _unit = unit;
        _currentStacks = unit.GetRoundedStat(SA.RickieSandStacksCurrentAmount);
        _sandStacksUI?.Initialize(sandJugUI, _currentStacks);
    }

    public int GetStacks() => _currentStacks;

    public void AddStacks(int amount) => SetStacks(_currentStacks + Math.Max(amount, 0));

    /// <summary>
    /// A negative amount counts as zero. Taking 5 from 3 gives -2, which SetStacks raises to 0.
    /// </summary>
    public void RemoveStacks(int amount) => SetStacks(_currentStacks - Math.Max(amount, 0));

    public void SetStacks(int newCount)
    {
        newCount = Math.Max(newCount, 0);
        if (newCount == _currentStacks) return;

        _currentStacks = newCount;
        _unit.SetStat(SA.RickieSandStacksCurrentAmount, newCount);
        _sandStacksUI?.UpdateSandStacksAmount(newCount);
    }
}
