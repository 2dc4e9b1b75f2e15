using System.Diagnostics.CodeAnalysis;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>The purses of a battle in which both sides hold balls. Other battles bind none, and ball skills do nothing there.</summary>
public interface IExperienceBallsSidesProvider
{
    bool TryGetExperienceBallsContainer(UnitType side, [NotNullWhen(true)] out IExperienceBallsContainer? purse);
}

/// <summary>The balls of one side.</summary>
public interface IExperienceBallsContainer
{
    /// <summary>Carries the new count.</summary>
    event Action<int>? OnExperienceBallsChanged;

    /// <summary>The purse may hold fewer than it is given.</summary>
    int ExperienceBalls { get; set; }
}
