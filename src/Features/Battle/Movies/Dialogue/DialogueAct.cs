using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Localization;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>A few words in a bubble over an actor, which closes by itself. <c>Duration</c> is the silence after it.</summary>
public sealed class DialogueActData : ScenarioActData
{
    public StringWithTranslation? Message;

    /// <summary>A sound that goes with the words.</summary>
    public string? MessageAudio;

    /// <summary>How long the finished line stays.</summary>
    public float CloseDelay = 1;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) => instantiator.Create<DialogueActInProgress>(this);
}

sealed class DialogueActInProgress(DialogueActData data, IAudioService audio, ILocalizationService localization) : ActInProgress
{
    public override IEnumerator Play(GameMoviePlayer player)
    {
        if (player.Stage.GetActor(data.ActorId) is not { } actor)
        {
            ReportMissing(player.Stage, data.ActorId);
            yield break;
        }

        yield return Pause(data.Delay);
        audio.PlayOneShotSFX(data.MessageAudio);
        var bubble = player.Overlay.AddBubble();
        try
        {
            yield return bubble.SayPhrase(actor, localization.GetTranslation(data.Message), data.CloseDelay);
        }
        finally
        {
            bubble.Object.Destroy();
        }

        yield return Pause(data.Duration);
    }

    protected override void Finish(MovieStage stage)
    {
        if (data.MessageAudio != null) audio.GetSFXAudioSource().Stop();
    }
}
