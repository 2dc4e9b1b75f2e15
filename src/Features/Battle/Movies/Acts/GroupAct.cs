/*
 * Runs child acts side by side, each in its own routine. Both Play and Skip get the children from
 * Begin, which starts them only once.
 */
using System.Collections;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Plays several acts at once and waits for the last. A tap ends them all.</summary>
public sealed class GroupActData : BaseScenarioActData
{
    public List<BaseScenarioActData> Acts = [];

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => new GroupActInProgress(this);
}

sealed class GroupActInProgress(GroupActData data) : ActInProgress
{
    List<(ActInProgress Act, Routine Routine)>? _children;

    public override IEnumerator Play(GameMoviePlayer player)
    {
        try
        {
            yield return Pause(data.Delay);
            // Waiting for each in turn lasts as long as the longest: 1, 3 and 2 seconds take 3.
            foreach (var child in Begin(player)) yield return child.Routine;
        }
        finally
        {
            _children?.ForEach(child => child.Routine.Stop());
        }
    }

    public override bool Skip(GameMoviePlayer player, bool forceFullSkip)
    {
        // During the delay this starts the children first, so that each can be brought to its end
        // state.
        foreach (var child in Begin(player).Where(child => !child.Routine.IsDone)) child.Act.Skip(player, forceFullSkip: true);
        _children!.ForEach(child => child.Routine.Stop());
        return true;
    }

    List<(ActInProgress Act, Routine Routine)> Begin(GameMoviePlayer player) =>
        _children ??= [.. data.Acts.Select(player.CreateActInProgress).Select(act => (act, player.StartRoutine(act.Play(player))))];
}
