/*
 * Keeps the list of registered balls and raises one event after each registration or successful
 * removal, so a listener that reads Count in its handler sees the new number.
 */
namespace Brimvale.Features.Battle.Board;

/// <summary>The experience balls that lie on the floor, for what gets stronger with their number.</summary>
public interface IExperienceBallsOnFloorTracker
{
    event Action? OnExperienceBallsChanged;

    int Count { get; }

    void Register(ExperienceBallBehaviour ball);
    void Unregister(ExperienceBallBehaviour ball);
}

public sealed class ExperienceBallsOnFloorTracker : IExperienceBallsOnFloorTracker
{
    readonly List<ExperienceBallBehaviour> _experienceBallsOnFloor = [];

    public event Action? OnExperienceBallsChanged;

    public int Count => _experienceBallsOnFloor.Count;

    public void Register(ExperienceBallBehaviour ball)
    {
        _experienceBallsOnFloor.Add(ball);
        OnExperienceBallsChanged?.Invoke();
    }

    public void Unregister(ExperienceBallBehaviour ball)
    {
        // Remove returns false for a ball that is not listed, so a second Unregister changes
        // nothing and raises no event.
        if (_experienceBallsOnFloor.Remove(ball)) OnExperienceBallsChanged?.Invoke();
    }
}
