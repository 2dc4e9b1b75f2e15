using Brimvale.Common.Data;

namespace Brimvale.Features.Audio;

/// <summary>The player's volumes; both are 0 until the save has loaded, so that nothing sounds against their wish.</summary>
public sealed class AudioData : BaseData
{
    public float MusicVolume;
    public float SFXVolume;

    public override void MergeWith(BaseData data)
    {
        var other = (AudioData)data;
        MusicVolume = other.MusicVolume;
        SFXVolume = other.SFXVolume;
    }
}
