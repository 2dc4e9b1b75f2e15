/*
 * Draws the news as a row for each release followed by rows for its lines, or shows a notice when
 * there are no releases. NewsPage.Show limits the rows and the length of their texts, then NewsRow
 * puts them into its widgets.
 */
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;

namespace Brimvale.Desktop.Outside;

/// <summary>The list of releases. Whatever the document says is drawn as plain words, and only so much of it.</summary>
public sealed class NewsPage : Component
{
    const int MostReleases = 8, MostLines = 16, LongestText = 400;

    SceneObject _list, _none;
    Template _release, _line;
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Show(List<NewsRelease> releases)
    {
        _none.SetActive(releases.Count == 0);
        foreach (var release in releases.Take(MostReleases))
        {
            _instantiator.Instantiate<NewsRow>(_release, _list).ShowRelease(Bounded(release.Title), Bounded(release.Version));
            // Null entries are dropped before Take counts, so they use up none of the 16.
            foreach (var line in (release.Lines ?? []).OfType<NewsLine>().Take(MostLines))
                _instantiator.Instantiate<NewsRow>(_line, _list).ShowLine(line.Icon, Bounded(line.Text));
        }
    }

    /// <summary>
    /// Cuts by runes, not chars, so that a surrogate pair is not split; null becomes an empty text.
    /// </summary>
    static string Bounded(string? text) => string.Concat((text ?? "").EnumerateRunes().Take(LongestText));
}

public sealed class NewsRow : Component
{
    Text _text;
    Text? _detail;
    Image? _icon;

    public void ShowRelease(string title, string version)
    {
        _text.SetKey(title);
        _detail!.SetKey("news.version", version);
    }

    public void ShowLine(string? icon, string text)
    {
        _text.SetKey(text);
        // The name comes from the document, so it must be plain letters, digits or hyphens and be
        // known to the art before it is used. Otherwise, as with null, the template's icon stays.
        if (icon?.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-') == true && World.Art.Contains(icon))
            _icon!.Sprite = icon;
    }
}
