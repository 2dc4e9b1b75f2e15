/*
 * Holds the balls of both sides in memory, so that a test can fill a purse by hand and skills that
 * listen for changes hear of it at once.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Features.Battle.EnemySkills;

namespace Brimvale.Battle.Tests.EnemySkills;

/// <summary>The balls of each side, which only the league has.</summary>
public sealed class Purses : IExperienceBallsSidesProvider
{
    public Purse Player { get; } = new();
    public Purse Enemy { get; } = new();

    /// <summary>
    /// Succeeds for both sides; any side but Enemy gets the player's purse.
    /// </summary>
    public bool TryGetExperienceBallsContainer(UnitType side, [NotNullWhen(true)] out IExperienceBallsContainer? purse) =>
        (purse = side == UnitType.Enemy ? Enemy : Player) != null;

    public sealed class Purse : IExperienceBallsContainer
    {
        const int Capacity = 30;

        public event Action<int>? OnExperienceBallsChanged;

        public int ExperienceBalls
        {
            get;
            set
            {
                field = Math.Min(value, Capacity);
                // Raised at each assignment, even when the number stays the same.
                OnExperienceBallsChanged?.Invoke(field);
            }
        }
    }
}
