using Brimvale.Engine.Scenes;
using Brimvale.Engine.Storage;
using Brimvale.Engine.Templates;

namespace Brimvale.Desktop.Outside;

/// <summary>A desktop has no advertiser: a few calm seconds take the place of each advertisement.</summary>
public sealed class Breaks(BreakConfig config, SceneLoader scenes, ContentCatalog content, IStoredSettings stored)
{
    const string NextPictureKey = "breaks.next";

    bool _isOnBreak;

    /// <summary>The debugger's switch for playing a network that has nothing to show.</summary>
    public bool IsNoneAvailable { get; set; }

    public bool CanShow => !_isOnBreak && !IsNoneAvailable;

    /// <summary>The callback hears whether it was sat through. False, and no callback, while none can be shown.</summary>
    public bool Show(bool hasReward, Action<bool> onEnd)
    {
        if (!CanShow) return false;
        var turn = Math.Max(0, stored.GetInt(NextPictureKey)) % config.Pictures.Count;
        stored.SetInt(NextPictureKey, turn + 1);

        var view = scenes.Innermost.Instantiate<ShortBreak>(content.Template("short-break"));
        _isOnBreak = true;
        view.Play(config.Pictures[turn], config.Seconds, hasReward, wasWatched =>
        {
            _isOnBreak = false;
            onEnd(wasWatched);
        });
        return true;
    }
}
