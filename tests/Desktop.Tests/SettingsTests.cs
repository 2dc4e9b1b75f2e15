/*
 * Changes the settings by pressing the controls of the panel, then checks them twice with
 * AssertChanged: after the main menu has loaded again, and in a second game on the same data
 * folder. The first game is disposed before the second starts, so the values can only come from
 * what was saved.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Common.PanelService;
using Brimvale.Common.Settings;
using Brimvale.Core.Constants;

namespace Brimvale.Desktop.Tests;

public sealed class SettingsTests
{
    [Fact]
    public void SettingsSurviveTheMenusReloadAndARestart()
    {
        using var folder = new TemporaryFolder();
        using (var game = new TestGame(dataFolder: folder.Path).AtHome())
        {
            game.Get<IPanelService>().Open<ISettingsPanel>();
            foreach (var control in new[] { "music", "sounds", "vibration", "language", "Deutsch", "apply" })
            {
                game.World.Run(0.5f);
                game.Player.Press(control);
            }
            // Both conditions are needed: the scene is the main menu already before the reload, so
            // its name alone would end the wait at once.
            game.World.RunUntil(game.World.Scheduler.Until(() => !game.Player.Sees("apply") && game.Scene == ScenesNames.MAIN_MENU));
            game.ArriveAt(ScenesNames.MAIN_MENU);
            AssertChanged(game);
        }

        using var restarted = new TestGame(dataFolder: folder.Path).AtHome();
        AssertChanged(restarted);
    }

    static void AssertChanged(TestGame game)
    {
        Assert.Equal(0.5f, game.Get<IMusicService>().GetMusicGlobalVolume(), 0.01f);
        Assert.Equal(0.5f, game.Get<IAudioService>().GetSFXGlobalVolume(), 0.01f);
        Assert.False(game.Get<IHapticService>().IsMuted());
        Assert.Equal("EINSTELLUNGEN", game.World.Interface.Texts!.Lookup("settings.title"));
    }
}
