using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Heroes;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Flow;

namespace Brimvale.Features.Battle.GameMovies;

/// <summary>Plays a movie act by act. A tap ends the act, the skip button the movie.</summary>
public sealed class GameMoviePlayer : Component, IChapterMovies
{
    /// <summary>The share of its volume that the music keeps.</summary>
    float _musicVolume = 0.5f;

    IInstantiator _instantiator;
    IPanelService _panels;
    IMusicService _music;
    GameConfig _config;
    DefinitionLibrary _library;
    ActInProgress? _currentAct;
    Routine? _actRoutine;
    bool _isSkipped;
    int _nbDialogueTextsShown;

    public bool IsPlaying { get; private set; }

    public MovieStage Stage { get; private set; }

    /// <summary>The overlay of the movie that is playing.</summary>
    public AdvancedDialogueContainer Overlay { get; private set; }

    MainChapterMoviesConfig Movies => field ??= _library.Get<MainChapterMoviesConfig>();

    void Construct(IInstantiator instantiator, IPanelService panels, IMusicService music, GameConfig config, DefinitionLibrary library) =>
        (_instantiator, _panels, _music, _config, _library) = (instantiator, panels, music, config, library);

    public bool HasMovie(EChapterMovie moment, int chapterIndex) => GetMovie(moment, chapterIndex) != null;

    public string? GetTrackedMovieName(EChapterMovie moment, int chapterIndex) =>
        GetMovie(moment, chapterIndex) is { TrackingEnabled: true } movie ? movie.Id : null;

    public string GetNarrationEndReason() => _isSkipped ? IChapterMovies.Skipped : IChapterMovies.Watched;

    public int GetNbDialogueTextsShown() => _nbDialogueTextsShown;

    /// <summary>The hero whom a chapter's intro casts, if any.</summary>
    public string? GetIntroMovieScenarioHeroId(int chapterIndex) =>
        GetMovie(EChapterMovie.Intro, chapterIndex)?.ActorList.Select(Stage.FindHero).OfType<IHeroDefinition>().FirstOrDefault()
            ?.GetDefinitionId();

    public void OpenOverlay() =>
        _panels.Open<AdvancedDialogueContainer>(new MovieOverlayData(this, overlay => Overlay = overlay));

    public IEnumerator PlayMovie(EChapterMovie moment, int chapterIndex)
    {
        if (GetMovie(moment, chapterIndex) is { } movie) yield return PlayMovie(movie);
    }

    public IEnumerator PlayMovie(GameMovieScenario movie)
    {
        while (_panels.IsPaused()) yield return null;
        (IsPlaying, _isSkipped, _nbDialogueTextsShown) = (true, false, 0);
        var quiet = _music.AddMusicVolumeMultiplier(_musicVolume);
        try
        {
            if (!_panels.IsOpen<AdvancedDialogueContainer>()) OpenOverlay();
            Stage.SpawnActors(movie);
            yield return PlayActs(movie);

            Overlay.FadeOut();
            Stage.DespawnActorsAndProps();
            if (movie.IsEndReset || _isSkipped) yield return Stage.ResetScene(atOnce: _isSkipped);
            yield return Wait.Until(() => Overlay.HasFadedOut);
        }
        finally
        {
            // Also when the scene is left in the middle of a movie: the music outlives it.
            IsPlaying = false;
            _music.RemoveMusicVolumeMultiplier(quiet);
            _actRoutine?.Stop();
            Stage.Clear();
            if (Overlay is { Object.IsDoomed: false }) Overlay.Close();
        }
    }

    /// <summary>Brings the act to its end at once; a line that is still being typed is only completed.</summary>
    public void TapThroughAct() => SkipAct(forceFullSkip: false);

    public void SkipEntireMovie()
    {
        _isSkipped = true;
        SkipAct(forceFullSkip: true);
    }

    public ActInProgress CreateActInProgress(BaseScenarioActData act) => act.CreateActInProgress(_instantiator);

    protected override void OnCreated() => Stage = GetComponent<MovieStage>()!;

    GameMovieScenario? GetMovie(EChapterMovie moment, int chapterIndex) =>
        Movies.GetMovie(moment, chapterIndex, _config.NarrationConfig.UseNewScenario);

    IEnumerator PlayActs(GameMovieScenario movie)
    {
        var acts = Stage.IsHeroSubstituted
            ? [Movies.SubstituteBeginningAct, .. movie.ScenarioActList, Movies.SubstituteEndAct]
            : movie.ScenarioActList;
        for (var index = 0; index < acts.Count && !_isSkipped; index++)
        {
            if (movie.TrackingEnabled && index >= movie.SkipAppearActIndex) Overlay.ShowSkipButton();
            if (acts[index] is DialogueActData or AdvancedDialogueActData) _nbDialogueTextsShown++;
            _currentAct = CreateActInProgress(acts[index]);

            // In a routine of its own, an act can be abandoned, and one that fails does not hold up the battle.
            yield return _actRoutine = StartRoutine(_currentAct.Play(this));
        }
    }

    void SkipAct(bool forceFullSkip)
    {
        if (_actRoutine is { IsDone: false } && _currentAct!.Skip(this, forceFullSkip)) _actRoutine.Stop();
    }
}
