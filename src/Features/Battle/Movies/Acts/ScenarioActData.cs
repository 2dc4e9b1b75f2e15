namespace Brimvale.Features.Battle.GameMovies;

/// <summary>One step of a movie, as a writer describes it. Times are seconds.</summary>
public abstract class BaseScenarioActData
{
    /// <summary>The wait before anything happens.</summary>
    public float Delay;

    public abstract ActInProgress CreateActInProgress(IInstantiator instantiator);
}

/// <summary>An act that concerns an actor.</summary>
public abstract class ScenarioActData : BaseScenarioActData
{
    public MovieActorData? Actor;

    /// <summary>How long a movement takes.</summary>
    public float ActionDuration;

    /// <summary>How long the movie waits for the act.</summary>
    public float Duration;

    public string? ActorId => Actor?.GetActorId();
}
