using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>A scripted scene: who takes part, and what happens.</summary>
public sealed class GameMovieScenario : Definition
{
    /// <summary>Whether the battle's fighters and the camera return to their places at the end. After a skip they always do.</summary>
    public bool IsEndReset = true;

    /// <summary>Whether the movie is reported, and can be skipped.</summary>
    public bool TrackingEnabled = true;

    /// <summary>The skip button appears with the act of this index.</summary>
    public int SkipAppearActIndex;

    /// <summary>Those who stand on the stage. A voice in the dialogue panel need not be among them.</summary>
    public List<MovieActorData> ActorList = [];

    public List<BaseScenarioActData> ScenarioActList = [];
}
