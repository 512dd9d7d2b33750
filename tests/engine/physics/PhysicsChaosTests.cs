using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Touching hooks hide, move, change and destroy what touches, and physics must take it.</summary>
public class PhysicsChaosTests : PhysicsTest
{
    sealed class Troublemaker : Component
    {
        public required Random Dice { get; init; }
        public required List<SceneObject> Others { get; init; }

        protected override void OnTriggerEntered(Collider other) => Trouble(other);
        protected override void OnTriggerLeft(Collider other) => Trouble(other);
        protected override void OnContactBegan(Contact contact) => Trouble(contact.Other);
        protected override void OnContactEnded(Contact contact) => Trouble(contact.Other);
        protected override void OnStep()
        {
            if (Dice.Next(30) == 0) Trouble(null);
        }

        void Trouble(Collider? other)
        {
            if (!Object.Shown || this.Live() is null) throw new InvalidOperationException("A hidden object heard something.");
            var target = Dice.Next(2) == 0 && other is not null ? other.Object : Others[Dice.Next(Others.Count)];
            if (target.Live() is null) return;
            var collider = target.Get<Collider>();
            var body = target.Get<RigidBody>();
            switch (Dice.Next(14))
            {
                case 0: target.Active = !target.Active; break;
                case 1: target.Position = Anywhere(Dice); break;
                case 2: if (Dice.Next(4) == 0) target.DestroyNow(); break;
                case 3: if (Dice.Next(4) == 0) target.Destroy(); break;
                case 4: if (collider is not null) collider.Trigger = !collider.Trigger; break;
                case 5: if (collider is not null) collider.Enabled = !collider.Enabled; break;
                case 6: if (body is not null) body.Kinematic = !body.Kinematic; break;
                case 7: if (body is not null) body.Enabled = !body.Enabled; break;
                case 8: target.Layer = Dice.Next(3); break;
                case 9: Layers.SetMeeting(Dice.Next(3), Dice.Next(3), Dice.Next(2) == 0); break;
                case 10: target.LocalScale = new(0.5f + Dice.NextSingle()); break;
                case 11: body?.DestroyNow(); break;
                case 12: if (body is null) target.Add(new RigidBody()); break;
                case 13:
                    var parent = Others[Dice.Next(Others.Count)];
                    for (var above = parent; above is not null; above = above.Parent)
                        if (above == target) return;
                    target.MoveTo(parent.Live(), Dice.Next(2) == 0);
                    break;
            }
        }
    }

    [Fact]
    public void Anything_may_happen_in_a_hook()
    {
        for (int seed = 0; seed < 100; seed++)
        {
            World.Begin();
            Floor();
            Random dice = new(seed);
            List<SceneObject> things = [];
            for (int i = 0; i < 14; i++)
            {
                var thing = Place("thing " + i, Anywhere(dice));
                things.Add(thing);
                if (dice.Next(3) > 0) thing.Add(new RigidBody { Kinematic = dice.Next(4) == 0 });
                thing.Add<Collider>(dice.Next(2) == 0 ? new BoxCollider { Trigger = dice.Next(3) == 0 }
                    : new SphereCollider { Trigger = dice.Next(3) == 0 });
                if (dice.Next(5) == 0 && i > 0) thing.Add(new Hitch { Other = things[i - 1].Get<RigidBody>() });
                thing.Add(new Troublemaker { Dice = dice, Others = things });
            }
            Steps(100);
            Assert.True(Errors.Count == 0, $"Seed {seed}: {string.Join('\n', Errors)}");
            foreach (var thing in things) Assert.True(float.IsFinite(thing.Position.Length()), $"Seed {seed}");
            var last = Crate("last", new(0, 200, 0));
            Steps(10);
            Assert.True(Physics.Ray(new(0, 210, 0), -Vector3.UnitY, out var hit) && hit.Collider.Body == last, $"Seed {seed}");
            Assert.InRange(last.Object.Position.Y, 199, 199.9f);
        }
    }

    static Vector3 Anywhere(Random dice) => new(dice.NextSingle() * 5, 0.5f + dice.NextSingle() * 4, dice.NextSingle() * 5);
}
