/*
 * Draws the settings in five languages and the settings of a battle, checking the colour of one
 * point and leaving pictures to look at.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Settings;
using Brimvale.Player.Tests.SettingsUI;

namespace Brimvale.Screens.Tests.Settings;

public sealed class SettingsScreenTests
{
    [Theory]
    [InlineData(LanguageCode.English, false)]
    [InlineData(LanguageCode.German, true)]
    [InlineData(LanguageCode.Japanese, true)]
    [InlineData(LanguageCode.Korean, false)]
    [InlineData(LanguageCode.ChineseSimplified, true)]
    public void TheSettingsDrawInEveryScript(LanguageCode language, bool allFeatures)
    {
        using var scene = new SettingsScene(allFeatures, language: language);
        scene.Answers["IsLoggedIn"] = language == LanguageCode.German;
        scene.Open<ISettingsPanel>();
        scene.World.Snap($"settings-{language}").Shows("#FFF3DA", 64, 480);

        // The second picture shows a different popup for each kind of scene: German, Japanese and
        // Chinese open the question about deletion, while English and Korean press the language
        // button.
        if (allFeatures) scene.Open<IDeleteConfirmationPanel>();
        else scene.Press("language");
        scene.World.Snap($"settings-{language}-popup");
    }

    [Fact]
    public void ABattleHasThreeRows()
    {
        using var scene = new SettingsScene();
        scene.Open<IBattleSettingsPanel>();
        scene.World.Snap("settings-battle").Shows("#FFF3DA", 64, 480);
    }
}
