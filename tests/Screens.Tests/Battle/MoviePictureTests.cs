/*
 * Plays a chapter's films and takes a picture of each line, one test case for each pair of chapter
 * and language. The game is moved to the chapter's last wave, the intro is watched if there is
 * one, and the AutoPlayer then plays up to the boss's introduction.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Localization;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.GameMovies;

namespace Brimvale.Screens.Tests.Battle;

public sealed class MoviePictureTests
{
    // Drawing every chapter in every language takes minutes, so that is for a writer who asks for it.
    public static MatrixTheoryData<int, LanguageCode> Scenes => Environment.GetEnvironmentVariable("BRIMVALE_ALL_MOVIES") is null
        ? new([1, 5, 16], [LanguageCode.German])
        : new(Enumerable.Range(1, 20), [LanguageCode.English, LanguageCode.German, LanguageCode.Japanese]);

    [Theory]
    [MemberData(nameof(Scenes))]
    public void EveryLineOfAChapterCanBeDrawn(int chapter, LanguageCode language)
    {
        using var game = new TestGame().InChapter(chapter);
        using var player = new AutoPlayer(game);
        game.Get<ILocalizationService>().SetCurrentLanguageCode(language);
        var (movies, battle) = (game.Get<GameMoviePlayer>(), game.Get<IMainChaptersBattleService>());
        var line = 0;
        battle.SetWaveIndex(battle.GetStageInfo().Waves.Count - 1);

        // Chapters count from 1 in the test data but from 0 in the movie lookup.
        if (movies.HasMovie(EChapterMovie.Intro, chapter - 1)) Watch();
        player.PlayUntil<BossIntroState>();
        Watch();

        // The line counter lies outside this function, so the boss's lines carry on the numbering
        // of the intro instead of overwriting its pictures.
        void Watch()
        {
            game.RunUntil(() => movies.IsPlaying);
            new MovieViewer(game).Watch(_ => game.World.Snap($"movie-{language}-{chapter:00}-{++line}"));
        }
    }
}
