using System.Collections;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>An act while it is played. It is made for one playing.</summary>
public abstract class ActInProgress
{
    public abstract IEnumerator Play(GameMoviePlayer player);

    /// <summary>Brings the act to its end state at once, even if it still waits for its delay.</summary>
    /// <returns>Whether <see cref="Play"/> may now be abandoned.</returns>
    public virtual bool Skip(GameMoviePlayer player, bool forceFullSkip)
    {
        Finish(player.Stage);
        return true;
    }

    protected virtual void Finish(MovieStage stage) { }

    /// <summary>Costs no frame when there is nothing to wait for.</summary>
    protected static IEnumerator Pause(float seconds)
    {
        if (seconds > 0) yield return Wait.Seconds(seconds);
    }

    protected void ReportMissing(MovieStage stage, string? name) =>
        stage.World.Log.Warning($"{GetType().Name}: '{name}' is not on the stage; skipping the act.");
}
