using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>A recipe of effects with its beats: the hammer's blows, and the moment at which the piece has changed.</summary>
public sealed class ForgeShow
{
    string _effect = "";
    List<float> _blows = [];
    float _changesAt;
    string _startSound = "", _blowSound = "", _changeSound = "";

    /// <summary>Ends when the piece changes.</summary>
    public IEnumerator Play(Transform piece, IAudioService audio)
    {
        piece.Object.World.Effects.Play(_effect, piece);
        audio.PlaySfx(_startSound);
        var now = 0f;
        foreach (var blow in _blows)
        {
            yield return Wait.RealSeconds(blow - now);
            now = blow;
            audio.PlaySfx(_blowSound);
            piece.JPunch(new Vector2(0.12f, -0.14f), 0.2f);
        }

        if (_changesAt > now) yield return Wait.RealSeconds(_changesAt - now);
        audio.PlaySfx(_changeSound);
    }
}
