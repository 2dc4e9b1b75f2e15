/*
 * Starts the game with broken content or with a data folder it can't use, and checks what the
 * player is told and may still do. Broken content is made by replacing one file of the real
 * catalogue, so that everything else loads as usual. The tests of the data folder build World and
 * Game by hand, because they hand their own DataFolderClaim to Game.Start.
 */
using Brimvale.Core.Constants;
using Brimvale.Core.SplashScreen;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;

namespace Brimvale.Desktop.Tests;

public sealed class StartProblemTests
{
    /// <summary>
    /// The fault stands on the second line, as in the other texts of the first theory, because the
    /// notice is expected to say (2).
    /// </summary>
    const string MisspeltField = "<Object>\n<Box sise=\"3\" /></Object>";

    [Theory]
    [InlineData("templates/loading/loading-screen.xml", MisspeltField)]
    [InlineData("scenes/Bootstrap.xml", "<Scene parent=\"Preloader\">\n<Installers><NoSuchInstaller /></Installers></Scene>")]
    [InlineData("scenes/Battle.xml", "<Scene>\n<Object></Scene>")]
    [InlineData("data/game-config.json", "{\n,,}")]
    [InlineData("data/enemies/enemies.json", "{\n,,}")]
    [InlineData("data/outside/publisher.json", "{\n,,}")]
    public void AStartThatFailsNamesFileAndLineInTheWindow(string file, string text)
    {
        using var game = new TestGame(content: ContentCatalog.Of(ContentFolder.Locate()).With(file, text));
        var notice = game.Get<ProblemNotice>();
        // The notice is waited for instead of a scene, since these faults keep the start from
        // finishing.
        game.World.RunUntil(game.World.Scheduler.Until(() => notice.IsShown));
        game.World.Run(1);

        Assert.Contains(game.Player.VisibleTexts, words => words.Contains($"content/{file}(2)"));
        Assert.Empty(game.Player.OverflowingTexts);
        // A failed start leaves only the way out, and "quit" must really end the application.
        Assert.False(game.Player.Sees("goOn"));
        game.Player.Press("quit");
        Assert.True(game.World.Application.HasQuit);
    }

    [Theory]
    [InlineData("scenes/Battle.xml", "play", false)]
    [InlineData("templates/main-menu/chapters-select-panel.xml", "sign", true)]
    public void AFileThatFailsLaterIsNamedToo(string file, string button, bool mayGoOn)
    {
        // AtHome succeeds in spite of the broken file, which is read only after the button is
        // pressed. The text has a single line, hence the (1) below.
        using var game = new TestGame(content: ContentCatalog.Of(ContentFolder.Locate()).With(file, "<Unfinished>")).AtHome();
        game.Player.PressWhenReady(button);
        game.World.Run(3);

        Assert.Contains(game.Player.VisibleTexts, words => words.Contains($"content/{file}(1)"));
        Assert.True(game.Player.CanPress("quit"));
        // A panel that fails can be left with "goOn", whereas a scene that fails leaves nothing to
        // go on with.
        Assert.Equal(mayGoOn, game.Player.CanPress("goOn"));
    }

    [Fact]
    public void AFolderServesOneCopyOfTheGameAtATime()
    {
        using var temporary = new TemporaryFolder();
        var folder = new DataFolder(temporary.Path);
        using (new DataFolderClaim(folder))
        {
            // Claimed while the first claim is still held. The second claim is made without an
            // exception and carries the problem, which Game.Start then shows instead of loading a
            // scene.
            using var second = new DataFolderClaim(folder);
            using var world = new World();
            using var game = new Game(world);
            game.Start(second);
            world.Run(1);

            Assert.True(second.IsTaken);
            Assert.Empty(game.Scenes.Loaded);
            Assert.False(new InterfaceDriver(world).Sees("goOn"));
        }

        // Both earlier claims are disposed by now, so the folder must be free again.
        using var later = new DataFolderClaim(folder);
        Assert.Null(later.Problem);
    }

    [Fact]
    public async Task ACopyThatIsStillClosingIsWaitedFor()
    {
        using var temporary = new TemporaryFolder();
        var folder = new DataFolder(temporary.Path);
        var closing = new DataFolderClaim(folder);
        // Runs on another thread because the wait lasts until the folder is free, and this test is
        // what frees it. The minute is only a limit; the wait ends soon after the Dispose below.
        var next = Task.Run(() => DataFolderClaim.Await(folder, patience: TimeSpan.FromMinutes(1)));
        await Task.Delay(100);
        Assert.False(next.IsCompleted);

        closing.Dispose();
        using var claim = await next;

        Assert.Null(claim.Problem);
    }

    [Fact]
    public void WithoutAFolderToSaveInThePlayerIsWarnedAndMayPlayAnyway()
    {
        using var temporary = new TemporaryFolder();
        var file = Path.Combine(temporary.Path, "file");
        File.WriteAllText(file, "");
        // The path leads through a plain file, so no folder can be created there, whatever the
        // user's rights.
        using var claim = new DataFolderClaim(new DataFolder(Path.Combine(file, "data")));
        using var world = new World();
        using var game = new Game(world);
        game.Start(claim);
        world.Run(1);
        Assert.Empty(game.Scenes.Loaded);

        new InterfaceDriver(world).Press("goOn");
        world.RunUntil(world.Scheduler.Until(() => game.Scenes.IsLoaded(ScenesNames.BATTLE)));
    }
}
