using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Some things to put into an empty world.</summary>
public abstract class PhysicsTest : WorldTest
{
    protected static void Steps(int count = 1)
    {
        for (int i = 0; i < count; i++) World.Frame(Clock.Step);
    }

    protected static SceneObject Place(string name, Vector3 at) => new(name) { Position = at };

    protected static SceneObject Floor()
    {
        var floor = Place("Floor", new(0, -0.5f, 0));
        floor.Add(new BoxCollider { Size = new(200, 1, 200) });
        return floor;
    }

    protected static RigidBody Crate(string name, Vector3 at, bool kinematic = false)
    {
        var crate = Place(name, at);
        var body = crate.Add(new RigidBody { Mass = 10, Kinematic = kinematic });
        crate.Add(new BoxCollider());
        return body;
    }

    protected static BoxCollider Zone(string name, Vector3 at, float size = 3)
    {
        var zone = Place(name, at);
        return zone.Add(new BoxCollider { Size = new(size), Trigger = true });
    }

    protected string Heard()
    {
        string calls = string.Join(' ', Calls);
        Calls.Clear();
        return calls;
    }

    protected Ear Listen(SceneObject place, Action<string>? also = null) => place.Add(new Ear { Calls = Calls, Also = also });

    protected sealed class Ear : Component
    {
        public required List<string> Calls { get; init; }
        public Action<string>? Also { get; init; }
        public Contact Last { get; private set; }

        protected override void OnTriggerEntered(Collider other) => Note("+", other);
        protected override void OnTriggerStayed(Collider other) => Note("=", other);
        protected override void OnTriggerLeft(Collider other) => Note("-", other);
        protected override void OnContactBegan(Contact contact) => Note("*", contact);
        protected override void OnContactStayed(Contact contact) => Note("~", contact);
        protected override void OnContactEnded(Contact contact) => Note("/", contact);

        void Note(string sign, Contact contact)
        {
            Last = contact;
            Note(sign, contact.Other);
        }

        void Note(string sign, Collider other)
        {
            Calls.Add(Object.Name + sign + other.Object.Name);
            Also?.Invoke(sign);
        }
    }
}
