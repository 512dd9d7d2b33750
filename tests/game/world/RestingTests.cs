using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class RestingTests
{
    public static TheoryData<string> Everybody => [.. CharacterCast.All.Select(character => character.Id), .. Cast.All.Select(person => person.Name)];

    [Theory, MemberData(nameof(Everybody))]
    public void Hands_hang_beside_the_body_and_not_in_it(string name)
    {
        var person = CharacterCast.Find(name)?.Person ?? Cast.All.First(person => person.Name == name);
        PersonForm form = new(person.Shape);
        foreach (var top in (Top[])[Top.Shirt, Top.Jacket, Top.Coat])
            foreach (int way in Moves.WaysFor(new() { Top = top }))
                for (float legs = 0; legs < 1; legs += 0.13f)
                {
                    PersonPoser poser = new(form.Bones) { Cloth = Wardrobe.Thick(top), Hip = Wardrobe.Hip(form, new() { Top = top }) };
                    poser.Take(Moves.Idle(0, way + legs));
                    // A coat is thick only below the waist, on which a hand rests.
                    float nearest = 9, cloth = way == 1 ? MathF.Min(poser.Cloth, 0.022f) : poser.Cloth;
                    for (int side = 0; side < 2; side++)
                    {
                        int wrist = PersonSkeleton.Arm(side, 2);
                        var palm = poser.Pose.Places[wrist] + Vector3.Transform(0.05f * form.Bones.HandSize * PersonSkeleton.ArmWay * new Vector3(side == 0 ? -1 : 1, 1, 1), poser.Pose.Turns[wrist]);
                        // Hips and thighs stand aslant; their form is known as it is at rest.
                        Vector3 From(int joint) => form.Bones[joint] + Vector3.Transform(palm - poser.Pose.Places[joint], Quaternion.Inverse(poser.Pose.Turns[joint]));
                        float away = MathF.Min(form.Torso(From(PersonSkeleton.Hips), cloth * form.Size), form.Leg(From(PersonSkeleton.Leg(side, 0)), 0));
                        Assert.True(away is > 0.006f and < 0.19f, $"{away} m in way {way + legs}, wearing a {top}");
                        nearest = MathF.Min(nearest, form.Torso(From(PersonSkeleton.Hips), cloth * form.Size, form.Straight));
                    }
                    if (way == 1) Assert.True(nearest < 0.05f, $"The hand hangs {nearest} m beside the hip, wearing a {top}");
                }
    }

    [Theory, MemberData(nameof(Everybody))]
    public void Folded_arms_lie_one_over_the_other_and_a_hand_on_the_upper_arm(string name)
    {
        var person = CharacterCast.Find(name)?.Person ?? Cast.All.First(person => person.Name == name);
        PersonForm form = new(person.Shape);
        foreach (var top in (Top[])[Top.Shirt, Top.Jacket, Top.Coat])
            for (float legs = 0; legs < 1; legs += 0.13f)
            {
                PersonPoser poser = new(form.Bones) { Cloth = Wardrobe.Thick(top) };
                poser.Take(Moves.Idle(0, 4 + legs));
                Vector3 At(int side, int part) => poser.Pose.Places[PersonSkeleton.Arm(side, part)];
                float Off(Vector3 p, int side, int part) => Distances.Cone(p, At(side, part), At(side, part + 1), 0, 0) / form.Size;
                float between = 9;
                for (float t = 0; t <= 1; t += 0.05f) between = MathF.Min(between, Off(Vector3.Lerp(At(0, 1), At(0, 2), t), 1, 1));
                int upper = At(0, 2).Y > At(1, 2).Y ? 0 : 1;
                var fingers = At(upper, 2) + Vector3.Transform(0.13f * form.Bones.HandSize * PersonSkeleton.ArmWay * new Vector3(upper == 0 ? -1 : 1, 1, 1), poser.Pose.Turns[PersonSkeleton.Arm(upper, 2)]);
                float rests = Off(fingers, 1 - upper, 0);
                Assert.True(between > 0.075f && rests is > 0.05f and < 0.12f, $"{between} between the forearms, {rests} from the arm, wearing a {top}");
            }
    }

    /// <summary>Some take the way they stand from their place, which may lie on either side of the middle.</summary>
    [Fact]
    public void Whoever_is_startled_stands_up_wherever_he_sat()
    {
        PersonPoser poser = new(new PersonSkeleton(Cast.All[0].Shape));
        for (float character = -900; character < 900; character += 0.37f)
        {
            poser.Take(Moves.Idle(2, character));
            Assert.True(poser.Short < 0.05f, $"{poser.Short} m short as {character}");
        }
    }

    [Theory, MemberData(nameof(Everybody))]
    public void Cup_and_burger_come_to_the_mouth(string name)
    {
        PersonSkeleton bones = new((CharacterCast.Find(name)?.Person ?? Cast.All.First(person => person.Name == name)).Shape);
        PersonPoser poser = new(bones);
        foreach (var stance in (Stance[])[TableMoves.Lounge(1.5f, 0, bones.LegLength), TableMoves.Eat(1, 0, bones.LegLength)])
        {
            poser.Take(stance);
            Assert.True(poser.Short < 0.01f, $"{poser.Short} m short");
        }
    }

    [Fact]
    public void A_guests_cup_stands_on_the_table()
    {
        const float top = 0.74f, radius = 0.36f, away = 0.70f;
        foreach (var guest in Guests.All.Where(guest => guest.Outfit.Carried == Carried.Cup))
        {
            PersonSkeleton bones = new(guest.Shape);
            PersonPoser poser = new(bones) { Cloth = Wardrobe.Thick(guest.Outfit.Top) };
            for (float time = 0; time < 16; time += 0.4f)
            {
                poser.Take(TableMoves.Drink(time, 0, bones.LegLength));
                int wrist = PersonSkeleton.Arm(1, 2);
                var foot = poser.Pose.Places[wrist] + Vector3.Transform(PersonSkeleton.FromHand(new(Carrying.Cup, -0.048f)) * bones.HandSize, poser.Pose.Turns[wrist]);
                float aside = Vector2.Distance(new(foot.X, foot.Z), new(0, away));
                Assert.True(foot.Y - top is > -0.015f and < 0.006f && aside < radius - 0.04f, $"{guest.Name}: {foot.Y - top} m over the table, {aside} m from its middle");
            }
        }
    }
}
