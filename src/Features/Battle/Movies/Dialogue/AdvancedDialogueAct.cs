using System.Collections;
using Brimvale.Common.Localization;

namespace Brimvale.Features.Battle.GameMovies;

public enum TypewriterEffect { Standard = 0, Fast = 1, Instant = 2 }

/// <summary>A line in the dialogue panel, with the speaker's portrait. It stays until the player taps.</summary>
public sealed class AdvancedDialogueActData : ScenarioActData
{
    public StringWithTranslation? Message;
    public MovieActorEmotion Emotion;
    public TypewriterEffect TypewriterEffect;

    /// <summary>Mirrors the portrait on the right.</summary>
    public bool AlternativeSide;

    /// <summary>A listener, who looks over the panel's edge on the other side.</summary>
    public MovieActorData? SecondaryActor;

    public MovieActorEmotion SecondaryEmotion;

    /// <summary>If it has lines, one of them is said in place of the message.</summary>
    List<StringWithTranslation> _randomMessagePool = [];

    public StringWithTranslation? GetMessageToDisplay(IRandom random) =>
        _randomMessagePool.Count > 0 ? random.Pick(_randomMessagePool) : Message;

    public override ActInProgress CreateActInProgress(IInstantiator instantiator) =>
        instantiator.Create<AdvancedDialogueActInProgress>(this);
}

sealed class AdvancedDialogueActInProgress(AdvancedDialogueActData data, ILocalizationService localization, IRandom random) : ActInProgress
{
    AdvancedDialogueBubble? _bubble;

    public override IEnumerator Play(GameMoviePlayer player)
    {
        yield return Pause(data.Delay);
        _bubble = player.Overlay.Dialogue;
        _bubble.SayPhrase(localization.GetTranslation(data.GetMessageToDisplay(random)), data);
        yield return Wait.While(() => _bubble.IsSpeaking);
    }

    public override bool Skip(GameMoviePlayer player, bool forceFullSkip)
    {
        // A hasty tap during the delay must not swallow a line that nobody has seen.
        if (!forceFullSkip && (_bubble == null || _bubble.TryRevealPhraseInstantly())) return false;

        _bubble?.EndPhrase();
        return true;
    }
}
