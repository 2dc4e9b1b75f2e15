using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Tutorial;
using Brimvale.Core.Constants;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Scenes;
using Brimvale.Features.Tutorial;

namespace Brimvale.Testing;

/// <summary>A test's player is taught nothing unless it asks: tabs and buttons open as soon as their lesson would be due.</summary>
public static class LessonSetUp
{
    /// <summary>Call it first, before the game is loaded.</summary>
    public static TestGame WithLessons(this TestGame game)
    {
        game.Get<LessonSwitch>().IsOn = true;
        return game;
    }

    /// <summary>The same for a game without a <see cref="TestGame"/>, before its start.</summary>
    public static void SkipLessons(Container program)
    {
        var lessons = new LessonSwitch { IsOn = false };
        program.BindInstance(lessons);
        program.Resolve<SceneLoader>().SceneLoaded += scene =>
        {
            if (scene.Name == ScenesNames.BOOTSTRAP && !lessons.IsOn) MarkAsTheyArePassed(scene.Container);
        };
    }

    static void MarkAsTheyArePassed(Container services) => services.Resolve<IDataHandler>().WhenAllDataLoaded(() =>
    {
        var passed = services.Resolve<PassedLessons>();
        services.Resolve<IMainChapterService>().OnTopCompletedChapterChanged += passed.Mark;
        services.Resolve<IPlayerLevelService>().OnPlayerLevelChanged += passed.Mark;
        passed.Mark();
    });
}
