using Brimvale.Common.RewardPacks;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Cards;

/// <summary>A pack or chest at full size. Its drawing is "large-" and its icon's name, with the parts "body" and "top".</summary>
public sealed class CardPackModel : Component
{
    Image _body;
    Image _top;

    /// <summary>A white copy over both.</summary>
    Image _flash;

    /// <summary>The top swings about it when it is torn off.</summary>
    public Transform Hinge { get; init; }

    public float Whiteness { set => _flash.Color = Color.White.WithAlpha(value); }

    public void SetMaterial(IRewardPackDefinition pack)
    {
        var drawing = $"large-{pack.PackIcon}";
        (_body.Sprite, _top.Sprite, _flash.Sprite) = ($"{drawing}/body", $"{drawing}/top", drawing);
    }
}
