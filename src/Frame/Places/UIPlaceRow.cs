/*
 * Fills one ranking row from a Place. The same row can be shown again for another place, as when
 * the list binds it anew, so Show sets each part on or off every time.
 */
using System.Numerics;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Customization;

namespace Brimvale.UI.Places;

/// <summary>Place, face, name, score and prizes: in a list, or pinned beside it.</summary>
public sealed class UIPlaceRow : Component
{
    const int Medals = 3;
    const float PrizeScale = 0.64f, PrizesInRoom = 2.4f;

    Image _paper, _medal, _scoreIcon, _emblem;
    Text _rank, _name, _detail, _score;
    UIPlayerAvatarWithFrame _face;
    UIRewardTiles _prizes;

    public void Show(Place place)
    {
        // Ranks 1 to 3 get a medal picture in place of the number; rank 4 shows "4", and rank 0
        // shows a dash.
        var hasMedal = place.Rank is >= 1 and <= Medals;
        _paper.Sprite = place.IsOwn ? "ev-row-own" : "ev-row";
        _medal.Object.SetActive(hasMedal);
        if (hasMedal) _medal.Sprite = $"ev-medal-{place.Rank}";
        _rank.Object.SetActive(!hasMedal);
        _rank.Value = place.Rank > 0 ? $"{place.Rank}" : "-";
        _face.ShowPlayer(place.Face);
        place.WriteNameInto(_name);
        _detail.Object.SetActive(place.Detail != "");
        _detail.Value = place.Detail;
        (_scoreIcon.Sprite, _score.Value) = (place.ScoreIcon, place.Score);
        _prizes.SetRewards(place.Prizes);
        // Up to two prizes keep the scale 0.64. Three give 0.64 × 2.4 / 3 = 0.512, and four give
        // 0.384. With none, the floating-point division yields infinity, which Math.Min cuts to 1.
        _prizes.Transform.LocalScale = new Vector2(PrizeScale * Math.Min(1, PrizesInRoom / place.Prizes.Count));
        _emblem.Object.SetActive(place.Emblem != null);
        if (place.Emblem != null) _emblem.Sprite = place.Emblem;
    }
}
