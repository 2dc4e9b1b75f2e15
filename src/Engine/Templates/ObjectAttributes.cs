using System.Numerics;

namespace Brimvale.Engine.Templates;

/// <summary>What any object may say in a template, unless its element has a field of that name.</summary>
static class ObjectAttributes
{
    [ObjectAttribute("name")]
    static void Name(SceneObject target, string name) => target.Name = name;

    [ObjectAttribute("position")]
    static void Position(SceneObject target, Vector2 position) => target.Transform.LocalPosition = position;

    [ObjectAttribute("scale")]
    static void Scale(SceneObject target, Vector2 scale) => target.Transform.LocalScale = scale;

    [ObjectAttribute("rotation")]
    static void Rotation(SceneObject target, float degrees) => target.Transform.LocalRotation = degrees;

    [ObjectAttribute("layer")]
    static void Layer(SceneObject target, string layer) => target.Layer = layer;
}
