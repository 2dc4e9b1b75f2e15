using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>An actor, or a prop with a character in it, plays a clip.</summary>
public sealed class PlayAnimationActData : ScenarioActData
{
    /// <summary>A prop or an actor, in place of <c>Actor</c>.</summary>
    public string? TargetName;

    public string AnimationClip = "";
    public string? Sound;

    /// <summary>The actor disappears after the clip, until an act needs him again.</summary>
    public bool StopAtEnd;

    public bool DontWaitForEnd;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => instantiator.Create<PlayAnimationActInProgress>(this);
}

sealed class PlayAnimationActInProgress(PlayAnimationActData data, IAudioService audio) : ActInProgress
{
    public override IEnumerator Play(GameMoviePlayer player)
    {
        yield return Pause(data.Delay);
        var (name, clip) = (data.TargetName ?? data.ActorId, data.AnimationClip);
        var animation = player.Stage.GetActor(name)?.Animation;
        var character = animation?.Character ?? player.Stage.GetProp(name)?.GetComponentInChildren<Character>();
        if (character?.HasClip(clip) != true)
        {
            ReportMissing(player.Stage, $"{name} with the clip {clip}");
            yield break;
        }

        audio.PlaySfx(data.Sound);
        if (animation == null) character.Play(clip, from: 0);
        else animation.StartRoutine(data.StopAtEnd ? animation.PlayAndStopAtEnd(clip) : animation.PlayToIdle(clip));
        if (!data.DontWaitForEnd) yield return Pause(character.LengthOf(clip));
    }
}
