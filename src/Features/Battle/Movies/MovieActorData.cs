using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Battle.GameMovies;

public enum MovieActorEmotion { Neutral = 0, Happy = 1, Sad = 2, Contemplative = 3, Angry = 4, Surprised = 5 }

public sealed class MovieActorPortraitData
{
    public MovieActorEmotion Emotion;
    public string Drawing = "";
}

/// <summary>A part in the movies. A fighter of its kind who is in the battle plays it; otherwise a double is spawned.</summary>
public sealed class MovieActorData : Definition
{
    /// <summary>On the name plate of the dialogue panel.</summary>
    public StringWithTranslation? Name;

    /// <summary>The kind of unit that plays the part; a hero needs none.</summary>
    public UnitDefinition? UnitCard;

    /// <summary>Where a double is spawned: x from the middle of the picture, y from the feet line.</summary>
    public Vector2 InitPosition;

    public bool InitFacingRight;
    public UnitType UnitType = UnitType.Enemy;

    /// <summary>The part of the player's hero, who plays it himself if he is the hero named by the actor id.</summary>
    public bool IsHero;

    /// <summary>The double stays after the movie, and plays the part again in the next.</summary>
    public bool PersistAfterMovie;

    /// <summary>The name by which acts find the actor, if not the definition's id.</summary>
    string? _definitionId;

    List<MovieActorPortraitData> _portraits = [];

    public string GetActorId() => string.IsNullOrEmpty(_definitionId) ? Id : _definitionId;

    /// <summary>The first portrait stands in for every feeling that has none.</summary>
    public string? GetPortraitForEmotion(MovieActorEmotion emotion) =>
        (_portraits.Find(portrait => portrait.Emotion == emotion) ?? _portraits.FirstOrDefault())?.Drawing;
}
