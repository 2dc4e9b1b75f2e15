/*
 * Plays a tour in one language and gathers faults in text, sound and button placement, along with
 * the panel classes met. The constructor starts the game and attaches the listeners, Walk goes
 * through the stops, and Read examines each screen in every window size. The faults collect in the
 * proofreader, which the sound and button checks share. Faults and Panels are complete only after
 * Walk, and Dispose ends the game.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Engine;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Interface;
using Brimvale.Features.Localization;
using Brimvale.UI.Panels;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>Takes a tour in one language, listens, and reads every screen in each window that players have.</summary>
sealed class Inspection : IDisposable
{
    readonly string _name;
    readonly Tour _tour;
    readonly TestGame _game;
    readonly LanguageCode _language;
    readonly Proofreader _reader;
    readonly SoundRecorder _heard = new();
    /// <summary>
    /// One sheet for each window, in the order of Looks.Windows, so one index serves both.
    /// </summary>
    readonly ContactSheet[] _sheets = [.. Looks.Windows.Select(_ => new ContactSheet())];
    /// <summary>
    /// Count of sounds played just before the latest press; an unchanged count afterwards means
    /// silence.
    /// </summary>
    int _soundsBefore;

    public Inspection(string name, Tour tour, LanguageCode language)
    {
        (_name, _tour, _language) = (name, tour, language);
        _game = tour.Start(services => services.Rebind<SystemLanguage>().FromInstance(new SystemLanguage(language)));
        _game.World.Audio.Output = _heard;
        // Looks at the top panel after every frame, which also catches panels that close before a
        // stop is reached.
        _game.World.FrameEnded.Add(() => NotePanel(_game.Get<IPanelService>()));
        _reader = new Proofreader(_game, language);
    }

    /// <summary>The classes of all panels that were seen, however briefly.</summary>
    public HashSet<Type> Panels { get; } = [];

    /// <summary>
    /// Built anew on each reading, so it includes faults found since the last one.
    /// </summary>
    public IEnumerable<string> Faults => _reader.Faults.Select(fault => $"{_language}, {_name}, {fault}");

    public void Walk()
    {
        foreach (var stop in _tour.Stops)
        {
            // The two callbacks frame each press: one notes the sound count, the other compares
            // it. Escape is exempt from making a sound.
            Tour.GoTo(stop, _game, beforePress: () => _soundsBefore = _heard.Played.Count, afterPress: press =>
            {
                if (press != "Escape" && _heard.Played.Count == _soundsBefore)
                    _reader.Faults.Add($"{stop.Screen}: '{press}' makes no sound");
            });
            // Adds panels lying beneath the top one, which NotePanel does not see.
            Panels.UnionWith(_game.World.FindAll<AUIPanel>().Select(panel => panel.GetType()));
            Read(stop.Screen);
        }

        if (!Looks.AreDrawn) return;
        foreach (var (i, sheet) in _sheets.Index())
            sheet.Save(Path.Combine(ContentFolder.Locate().Generated, "screens", "sheets", Folder(i), $"{_name}.png"));
    }

    public void Dispose()
    {
        foreach (var sheet in _sheets) sheet.Dispose();
        _game.Dispose();
    }

    /// <summary>
    /// Reads the screen in each window size, then restores the first. Text is read only for
    /// translated tours, while the button check runs in the first window alone.
    /// </summary>
    void Read(string screen)
    {
        foreach (var (i, (width, height)) in Looks.Windows.Index())
        {
            _game.World.Screen.Resize(width, height);
            // A step of zero time lets the screen take on the new size without moving the game on.
            _game.World.Step(0);
            if (_tour.IsTranslated) _reader.Read(i == 0 ? screen : $"{screen} at {width}x{height}");
            if (i == 0) FindCoveredButtons(screen);
            if (Looks.AreDrawn) _sheets[i].Add(screen, _game.World.Snap($"tours/{Folder(i)}/{_name}-{screen}", width, height));
        }

        // The next stop's presses thus meet the same window size as before.
        _game.World.Screen.Resize(Looks.Windows[0].Width, Looks.Windows[0].Height);
        _game.World.Step(0);
    }

    // Only side by side: a question may lie over what it asks about, and rows pass under a screen's foot.
    void FindCoveredButtons(string screen)
    {
        // Groups active, visible buttons by parent and then by the exact centre of their
        // rectangles. Two siblings centred on one point are reported, while a partial overlap with
        // different centres is not.
        foreach (var neighbours in _game.World.FindAll<Button>()
                     .Where(button => button.IsActiveAndEnabled && !button.ScreenRect.IsEmpty).GroupBy(button => button.Object.Parent))
            foreach (var places in neighbours.GroupBy(button => button.ScreenRect.Center).Where(place => place.Count() > 1))
                _reader.Faults.Add($"{screen}: on one spot: {string.Join(", ", places.Select(button => button.Object.Name))}");
    }

    void NotePanel(IPanelService panels)
    {
        if (panels is UIPanelService { TopPanel: var top }) Panels.Add(top.GetType());
    }

    /// <summary>
    /// Names a folder by language and window size, so pictures of different windows do not
    /// overwrite each other.
    /// </summary>
    string Folder(int window) => $"{_language}-{Looks.Windows[window].Width}x{Looks.Windows[window].Height}";
}
