/*
 * Drives the settings panels as a player would, by pressing, dragging and reading texts, and
 * checks the effect on services, saves and dialogs. Each test builds a SettingsScene, opens a
 * panel and then presses controls by name. What a faked service should return is put into Answers
 * before the step that asks for it, and the calls it received are counted afterwards. Callbacks
 * handed to such a service are fetched with LastArgument, so a test decides when and how they are
 * answered.
 */
using System.Numerics;
using Brimvale.Common.Accounts;
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Common.Localization;
using Brimvale.Common.Purchases;
using Brimvale.Common.Settings;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.UI.Purchases;

namespace Brimvale.Player.Tests.SettingsUI;

public sealed class SettingsPanelTests
{
    /// <summary>
    /// The first value of the enum is left out; Enum.GetValues sorts by value, so that is the
    /// lowest one.
    /// </summary>
    public static TheoryData<LanguageCode> Languages => [.. Enum.GetValues<LanguageCode>()[1..]];

    [Fact]
    public void SoundMusicHapticsAndLanguageLastAcrossARestart()
    {
        // This dictionary is all that the two scenes share, so whatever the second one shows must
        // have been saved by the first.
        var saves = new Dictionary<string, string>();
        using (var first = new SettingsScene(saves: saves))
        {
            first.Open<ISettingsPanel>();
            var music = first.Player.Find("music").ScreenRect;
            // A tap on the middle of the slider sets it to one half; the later tolerance of 0.01
            // allows for the position not being exact.
            first.Player.Tap(music.Center);
            var sounds = first.Player.Find("sounds").ScreenRect;
            // Dragging 500 to the left ends beyond the slider's edge, and the volume must stop at
            // 0.
            first.Player.Drag(sounds.Center, sounds.Center - new Vector2(500, 0));
            first.Press("vibration");
            first.Press("language");
            first.Press("Deutsch");
            first.Press("apply");
            Assert.Contains("EINSTELLUNGEN", first.Player.VisibleTexts);
            Assert.Equal(1, first.Count("ReloadMainMenu"));
        }

        using var second = new SettingsScene(saves: saves);
        // The battle panel is a different one from the panel used before, so this also shows that
        // both work on the same settings.
        second.Open<IBattleSettingsPanel>();
        Assert.Equal(0.5f, second.Get<IMusicService>().GetMusicGlobalVolume(), 0.01f);
        Assert.Equal(0, second.Get<IAudioService>().GetSFXGlobalVolume());
        Assert.False(second.Get<IHapticService>().IsMuted());
        Assert.Equal(0.5f, second.Player.Find<Slider>("music").Value, 0.01f);
        Assert.True(second.Player.Find<Toggle>("vibration").IsOn);
        // The second scene has English as its system language, so German here means that the saved
        // choice wins.
        Assert.Contains("EINSTELLUNGEN", second.Player.VisibleTexts);
    }

    [Fact]
    public void ALanguageIsOnlyAppliedWhenItIsAnother()
    {
        using var scene = new SettingsScene();
        scene.Open<ISettingsPanel>();
        scene.Press("language");
        // The current language is preselected, so there is nothing to apply until another one is
        // chosen.
        Assert.False(scene.Player.CanPress("apply"));
        scene.Press("日本語");
        Assert.True(scene.Player.CanPress("apply"));

        // Going back drops the choice of Japanese. Back does not run the world by itself, so
        // Settle has to follow before the panel beneath can be pressed.
        scene.Player.Back();
        scene.Settle();
        Assert.Equal(LanguageCode.English, scene.Get<ILocalizationService>().GetCurrentLanguageCode());
        Assert.True(scene.Player.CanPress("language"));
    }

    [Fact]
    public void FeaturesThatTheGameLacksStayOutOfSight()
    {
        // Without allFeatures the optional services are not bound at all. The panel has to hide
        // their controls and log no error about them.
        using var scene = new SettingsScene();
        scene.Open<ISettingsPanel>();
        string[] controls = ["notifications", "news", "feedback", "community", "privacy", "restore", "signIn", "logOut"];
        Assert.DoesNotContain(controls, scene.Player.Sees);

        scene.Press("copy");
        Assert.Equal(SettingsScene.UserId, scene.World.Device.Clipboard);
        Assert.Empty(((MemoryLog)scene.World.Log).Errors);
    }

    [Fact]
    public void TheNoticeSwitchEndsAsTheQuestionWasAnswered()
    {
        using var scene = OpenWithAllFeatures();
        // The first press asks the question, and the other two must not ask again while it is
        // open.
        for (var i = 0; i < 3; i++) scene.Press("notifications");
        Assert.Equal(1, scene.Count("GeneralOpeningSequence"));

        // The player's refusal arrives through the callback and must turn the switch off, whatever
        // the presses did to it.
        scene.LastArgument<Action<bool>>("GeneralOpeningSequence")(false);
        Assert.False(scene.Player.Find<Toggle>("notifications").IsOn);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void SigningInWaitsBehindTheSpinner(bool succeeds)
    {
        using var scene = OpenWithAllFeatures();
        // The login stays unfinished until SetResult, which gives the test time to look at the
        // blocked button.
        var answer = new TaskCompletionSource<RequestResult>();
        scene.Answers["LogIn"] = answer.Task;
        scene.Press("signIn");
        Assert.False(scene.Player.CanPress("signIn"));

        answer.SetResult(new RequestResult(succeeds, "Login failed"));
        scene.Settle();
        // After a success the panel offers logging out although IsLoggedIn still answers false, so
        // it goes by the result of the login. A failure brings signIn back along with one message.
        Assert.True(scene.Player.CanPress(succeeds ? "logOut" : "signIn"));
        Assert.Equal(succeeds ? 0 : 1, scene.Count("ShowMessage"));
    }

    [Theory]
    [InlineData("logOut", "LogOut")]
    [InlineData("delete", "DeleteAccount")]
    public void LeavingAnAccountNeedsANetworkAndAYes(string button, string call)
    {
        using var scene = OpenWithAllFeatures(signedIn: true);
        scene.Answers["LogOut"] = Task.FromResult(new RequestResult(true));
        scene.Answers["DeleteAccount"] = Task.FromResult(new RequestResult(true));
        // Reachability is checked first: offline, the press leads to a message and leaves the
        // button usable for the next attempt.
        scene.Answers["get_IsReachable"] = false;
        scene.Press(button);
        Assert.Equal("No internet connection", scene.LastArgument<string>("ShowMessage"));

        scene.Answers["get_IsReachable"] = true;
        scene.Press(button);
        // Cancelling must reach neither service call; just the confirmed attempt makes the call
        // and reboots the game.
        scene.Press("cancel");
        Assert.Equal(0, scene.Count(call));

        scene.Press(button);
        scene.Press("confirm");
        Assert.Equal((1, 1), (scene.Count(call), scene.Count("RebootGame")));
    }

    [Fact]
    public void ARestoreThatEndsBeforeTheSpinnerShowsStillClosesIt()
    {
        using var scene = OpenWithAllFeatures();
        // Pressing through Player skips the Settle that scene.Press would add, so the result
        // arrives before the spinner has had time to open.
        scene.Player.Press("restore");
        scene.LastArgument<Action<RestorePurchasesResult>>("RestorePurchases")(new RestorePurchasesResult(true, "", []));
        scene.Settle();
        Assert.Null(scene.World.Find<IAPLoaderPanel>());
        // The purchase service reports success with an empty list, which the player is told as
        // nothing restored.
        Assert.Contains("No purchases could be restored.", scene.Player.VisibleTexts);
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void EveryTextFitsItsRoom(LanguageCode language)
    {
        using var scene = new SettingsScene(allFeatures: true, language: language);
        scene.Open<ISettingsPanel>();
        scene.Answers["IsLoggedIn"] = true;
        // The panel is opened a second time because signing in swaps some of its controls, and
        // their texts have to fit too.
        scene.Open<ISettingsPanel>();
        scene.Open<IUILanguageSelectPanel>();
        scene.Open<IConfirmationPanel>();
        scene.Open<IDeleteConfirmationPanel>();
        scene.Open<IRestorePurchasesPanel>();
        // Joining the texts and comparing with an empty string makes a failure name the ones that
        // do not fit.
        Assert.Equal("", string.Join('\n', scene.Player.OverflowingTexts));
    }

    /// <summary>
    /// The login state is set before the panel opens, so that the panel is built for it.
    /// </summary>
    static SettingsScene OpenWithAllFeatures(bool signedIn = false)
    {
        var scene = new SettingsScene(allFeatures: true);
        scene.Answers["IsLoggedIn"] = signedIn;
        scene.Open<ISettingsPanel>();
        return scene;
    }
}
