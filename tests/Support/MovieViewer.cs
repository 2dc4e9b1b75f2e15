using System.Numerics;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.GameMovies;

namespace Brimvale.Testing;

/// <summary>Watches a movie as a patient player does: he reads each line to its end, and taps when he is asked to.</summary>
public sealed class MovieViewer(TestGame game)
{
    readonly GameMoviePlayer _movies = game.Get<GameMoviePlayer>();

    /// <summary>The label of the line that is being said, in the panel or in a bubble.</summary>
    public Text? Line => _movies.IsPlaying && _movies.Overlay.GetComponentInChildren<Typewriter>() is { Object.IsDoomed: false } typewriter
        && (_movies.Overlay.Dialogue.IsSpeaking || typewriter.GetComponentInParent<DialogueBubble>() != null)
        ? typewriter.GetComponent<Text>()
        : null;

    public bool IsLineComplete => Line is { } line && line.VisibleCharacters >= line.CharacterCount;

    public void Tap() => game.Player.Tap(new Vector2(540, 1100));

    /// <param name="read">Called once for each line, when it is complete.</param>
    public void Watch(Action<Text>? read = null)
    {
        while (true)
        {
            game.RunUntil(() => IsLineComplete || !_movies.IsPlaying);
            if (Line is not { } line) return;

            game.World.Run(0.1f);
            read?.Invoke(line);
            if (_movies.Overlay.Dialogue.IsSpeaking) Tap();
            else game.RunUntil(() => Line != line);
        }
    }
}
