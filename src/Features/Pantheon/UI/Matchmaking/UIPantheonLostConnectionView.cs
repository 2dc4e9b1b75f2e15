/*
 * Draws one index at random at each opening and activates only the sticker at that index, which
 * also switches off one left from before.
 */
using Brimvale.Common.Pantheon;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pantheon;

/// <summary>The search for an opponent came back without one.</summary>
public sealed class UIPantheonLostConnectionView : UIPanel, IUIPantheonLostConnectionView
{
    List<SceneObject> _stickerVariants = [];

    public override void OnShowStart()
    {
        var shown = World.Random.Next(_stickerVariants.Count);
        foreach (var (index, sticker) in _stickerVariants.Index()) sticker.SetActive(index == shown);
    }
}
