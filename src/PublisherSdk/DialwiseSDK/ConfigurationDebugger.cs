/*
 * Builds a debugger page from the configuration in force, the tester's saved choices and the
 * cohorts in the game's own file. A button only writes its choice to the persistent data; the
 * configuration shown stays in force until the manager is initialized again.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Zarnok.Debugging;
using Screen = Zarnok.Debugging.Screen;

namespace Zarnok.Dialwise.Core;

/// <summary>Shows the configuration in force, and lets a tester choose a cohort for the next start.</summary>
public sealed class ConfigurationDebugger(DialwiseManager dialwise, DialwiseReader reader, DialwisePersistentData saved) : CustomDebugger
{
    public override bool ReSetupScreenOnShown => true;

    public override string GetTitle() => "Configuration";

    public override int GetOrderIndex() => 205;

    public override void SetupScreen(Screen screen)
    {
        var configuration = dialwise.Configuration;
        screen.Label("From", dialwise.Source);
        screen.Label("Cohorts", configuration.Segmentation.CohortNames is { Length: > 0 } names ? names : "none");
        // Passed as a function, so the saved choice is read at each call and not once while the
        // page is built.
        screen.Label("At the next start", () => saved.SavedCohorts is [var chosen, ..] ? chosen.name : "as the server decides");
        foreach (var (test, cohort) in Cohorts()) screen.Button($"{test.id}: {cohort.name}", () => Choose(() => saved.Save(test, cohort)));
        screen.Button("Let the server decide", () => Choose(saved.Clear));
        // Entering 0 removes the tester's time-out, because SavedTimeout gives null for anything
        // not above 0.
        screen.ButtonWithIntegerInput("Time-out, ms", saved.SavedTimeout ?? 0, timeout => saved.SavedTimeout = timeout);
        screen.CopyToClipboard("Text in force", $"{configuration.Text.Length} characters", () => configuration.Text);
        // Parsed anew from the text, so members that the reader skipped appear too, and defaults
        // that the text leaves out do not.
        foreach (var item in JObject.Parse(configuration.Text).Properties())
        {
            // Keeps what follows the last dot: "A.B.Item" becomes "Item", and a name without a dot
            // stays whole.
            screen.OpenFoldout(item.Name.Split('.')[^1]);
            if (item.Value is not JObject record) screen.Label(item.Value.ToString(Formatting.None));
            else foreach (var member in record.Properties()) screen.Label(member.Name, member.Value.ToString(Formatting.None));
        }
        screen.CloseFoldout();

        void Choose(Action choose)
        {
            choose();
            screen.RefreshWidgets();
        }
    }

    List<(DialwiseSelection Test, DialwiseSelection Cohort)> Cohorts()
    {
        try
        {
            // The spread runs the whole query inside the try; returned lazily, it would throw in
            // the caller's loop instead. A test without cohorts adds no entry.
            return [.. reader.OwnFile().SelectTokens("Tests[*]").SelectMany(test => test.SelectTokens("Cohorts[*]").Select(cohort =>
                (new DialwiseSelection($"{test["id"]}"), new DialwiseSelection($"{cohort["id"]}", $"{cohort["name"]}"))))];
        }
        catch (Exception failure) when (failure is JsonException or IOException or InvalidOperationException)
        {
            // The server has logged the file's mistake; the rest of the page is still of use.
            return [];
        }
    }
}
