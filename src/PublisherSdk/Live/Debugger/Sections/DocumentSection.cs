using Brimvale.Engine.Interface;
using Zarnok.Live.Core;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Debugger;

/// <summary>A section about a download: it shows the address, and copies that or the document.</summary>
public abstract class DocumentSection : DebugScreenPart
{
    // The whole query would fill half the screen; the button copies all of it.
    const int LongestAddress = 150;
    const int LettersInALine = 52;

    Text _urlTxt;
    Button _urlCopyBtn;
    Button _dataCopyBtn;

    protected void ShowSource(string subject, ConfigResponse? response, Func<string> document, string documentCopied)
    {
        if (response is null) return;
        var start = response.url.Length > LongestAddress ? $"{response.url[..LongestAddress]}..." : response.url;
        var address = DocumentTexts.BreakLongWords(start, LettersInALine);
        _urlTxt.Value = $"<b>{subject} URL:</b>  <color=#FFD84A>\n{Text.Escape(address)}</color>";
        _urlCopyBtn.Click += () => Screen.Copy(response.url, $"{subject} URL copied to clipboard");
        _dataCopyBtn.Click += () => Screen.Copy(document(), documentCopied);
    }
}
