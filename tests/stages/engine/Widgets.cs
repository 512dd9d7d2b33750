using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

sealed class Widgets : Stage
{
    public override void Open() => new SceneObject("Canvas").Put(new Canvas(0, Screen(Body(Column(Title("Quarv Drive"), Button("Continue", Icons.Play))))));
}
